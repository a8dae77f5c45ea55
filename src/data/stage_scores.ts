import type { Curve } from './curve';

/**
 * Recommended battle scores of later stages; between these they rise evenly. It is about what somebody has who plays
 * half an hour twice a day: `npm run campaign -- shape` writes them.
 */
export const stageScores: Curve = [
  [85, 21200],
  [100, 23900],
  [110, 24400],
  [120, 29800],
  [130, 35300],
  [140, 39100],
  [150, 42100],
  [160, 44800],
  [170, 46300],
  [180, 47200],
  [190, 48000],
  [200, 59400],
  [210, 65400],
  [220, 69200],
  [230, 72200],
  [240, 75400],
  [250, 78200],
  [260, 80300],
  [270, 81400],
  [280, 82400],
  [290, 90400],
  [300, 99300],
  [310, 106200],
  [320, 112300],
  [330, 116700],
  [340, 120400],
  [350, 123400],
  [360, 126300],
];
