import type { Curve } from './curve';

/**
 * Recommended battle scores of later stages; between these they rise evenly. It is about what somebody has who plays
 * half an hour twice a day: `npm run campaign -- shape` writes them.
 */
export const stageScores: Curve = [
  [85, 16100],
  [100, 19700],
  [110, 21500],
  [120, 22900],
  [130, 24000],
  [140, 24500],
  [150, 32300],
  [160, 37100],
  [170, 41500],
  [180, 44100],
  [190, 45800],
  [200, 46900],
  [210, 54100],
  [220, 64900],
  [230, 68800],
  [240, 74000],
  [250, 76700],
  [260, 78000],
  [270, 79100],
  [280, 80300],
  [290, 82700],
  [300, 83100],
  [310, 105300],
  [320, 111300],
  [330, 115700],
  [340, 120700],
  [350, 124000],
  [360, 125100],
];
