import type { Curve } from './curve';

/**
 * Recommended battle scores of later stages; between these they rise evenly. It is about what somebody has who plays
 * half an hour twice a day: `npm run campaign -- shape` writes them.
 */
export const stageScores: Curve = [
  [85, 17600],
  [100, 21100],
  [110, 22500],
  [120, 23400],
  [130, 24700],
  [140, 30900],
  [150, 35200],
  [160, 39400],
  [170, 43000],
  [180, 46100],
  [190, 47100],
  [200, 54200],
  [210, 64900],
  [220, 69700],
  [230, 74100],
  [240, 77200],
  [250, 79400],
  [260, 80800],
  [270, 81600],
  [280, 90700],
  [290, 98500],
  [300, 103000],
  [310, 117400],
  [320, 119700],
  [330, 121900],
  [340, 125300],
  [350, 128200],
  [360, 129400],
];
