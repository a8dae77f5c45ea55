const config = { id: 'default', vivo: 'xxxxx' };

/** A placeholder: no placement shows an interstitial ad yet. */
export const sInterstitialAdConfig = { config, getAll: () => config };
