import type { Curve } from './curve';

/**
 * Recommended battle scores of later stages; between these they rise evenly. It is about what somebody has who plays
 * half an hour twice a day: `npm run campaign -- shape` writes them.
 */
export const stageScores: Curve = [
  [85, 18900],
  [100, 23400],
  [110, 23900],
  [120, 24800],
  [130, 33900],
  [140, 39000],
  [150, 43200],
  [160, 46000],
  [170, 47300],
  [180, 59600],
  [190, 66800],
  [200, 72400],
  [210, 76400],
  [220, 78700],
  [230, 80400],
  [240, 81800],
  [250, 93100],
  [260, 104000],
  [270, 112000],
  [280, 117800],
  [290, 122400],
  [300, 125000],
  [310, 127800],
  [320, 130000],
  [330, 131300],
  [340, 140800],
  [350, 153300],
  [360, 171300],
];
