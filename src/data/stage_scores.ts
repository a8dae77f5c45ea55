import type { Curve } from './curve';

/**
 * Recommended battle scores of later stages; between these they rise evenly. It is about what somebody has who plays
 * half an hour twice a day: `npm run campaign -- shape` writes them.
 */
export const stageScores: Curve = [
  [85, 20800],
  [100, 23600],
  [110, 24200],
  [120, 24700],
  [130, 34300],
  [140, 38100],
  [150, 41200],
  [160, 44400],
  [170, 45800],
  [180, 47000],
  [190, 47600],
  [200, 56400],
  [210, 63400],
  [220, 67100],
  [230, 70400],
  [240, 74500],
  [250, 77700],
  [260, 79800],
  [270, 81300],
  [280, 82300],
  [290, 93900],
  [300, 102200],
  [310, 109200],
  [320, 114800],
  [330, 119200],
  [340, 122500],
  [350, 124700],
  [360, 128500],
];
