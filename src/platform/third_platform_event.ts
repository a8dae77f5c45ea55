import { event } from '../engine/event';
/** What the host tells the game, on the director. */
export const sThirdPlatformEvent = {
  onShow: event('sThirdPlatformEvent_onShow'),
  onHide: event('sThirdPlatformEvent_onHide'),
  launchParamChanged: event('sThirdPlatformEvent_launchParamChanged'),
  onBack: event('sThirdPlatformEvent_onBack'),
} as const;
