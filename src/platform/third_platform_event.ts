import { event } from '../engine/event';
/** Events from the host, emitted by the director. */
export const sThirdPlatformEvent = {
  onShow: event('sThirdPlatformEvent_onShow'),
  onHide: event('sThirdPlatformEvent_onHide'),
  launchParamChanged: event('sThirdPlatformEvent_launchParamChanged'),
  onBack: event('sThirdPlatformEvent_onBack'),
} as const;
