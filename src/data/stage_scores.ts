import type { Curve } from './curve';

/**
 * Recommended battle scores of later stages; between these they rise evenly. It is about what somebody has who plays
 * half an hour twice a day: `npm run campaign -- shape` writes them.
 */
export const stageScores: Curve = [
  [100, 23500],
  [110, 24200],
  [120, 24700],
  [130, 31700],
  [140, 36400],
  [150, 39700],
  [160, 42900],
  [170, 44800],
  [180, 46200],
  [190, 47100],
  [200, 47900],
  [210, 58700],
  [220, 64900],
  [230, 68500],
  [240, 73500],
  [250, 78100],
  [260, 80500],
  [270, 81900],
  [280, 83100],
  [290, 98300],
  [300, 108200],
  [310, 116000],
  [320, 120700],
  [330, 123300],
  [340, 125900],
  [350, 127900],
  [360, 130300],
];
