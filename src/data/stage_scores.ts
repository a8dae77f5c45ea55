import type { Curve } from './curve';

/**
 * Recommended battle scores of later stages; between these they rise evenly. It is about what somebody has who plays
 * half an hour twice a day: `npm run campaign -- trim` writes them.
 */
export const stageScores: Curve = [
  [100, 23700],
  [110, 24300],
  [120, 28800],
  [130, 35000],
  [140, 38900],
  [150, 43600],
  [160, 45700],
  [170, 46800],
  [180, 47400],
  [190, 58600],
  [200, 65100],
  [210, 69500],
  [220, 73500],
  [230, 75900],
  [240, 78100],
  [250, 80500],
  [260, 81700],
  [270, 82600],
  [280, 93300],
  [290, 102000],
  [300, 108100],
  [310, 114700],
  [320, 119400],
  [330, 121600],
  [340, 123200],
  [350, 125100],
  [360, 127100],
];
