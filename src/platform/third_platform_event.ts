/** What the host tells the game, on the director. */
export const sThirdPlatformEvent = {
  onShow: 'sThirdPlatformEvent_onShow',
  onHide: 'sThirdPlatformEvent_onHide',
  launchParamChanged: 'sThirdPlatformEvent_launchParamChanged',
  onBack: 'sThirdPlatformEvent_onBack',
} as const;
