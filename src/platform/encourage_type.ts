/** How an offer is paid. */
export enum eEncourageType {
  /** The offer isn't available. */
  closed = -2,
  free = -1,
  share = 0,
  rewardedVideoAd = 1,
  interstitialAd = 2,
  subscribeFree = 3,
}
