import type { Curve } from './curve';

/**
 * Recommended battle scores of later stages; between these they rise evenly. It is about what somebody has who plays
 * half an hour twice a day: `npm run campaign -- trim` writes them.
 */
export const stageScores: Curve = [
  [100, 23200],
  [110, 24000],
  [120, 26400],
  [130, 33800],
  [140, 39000],
  [150, 42900],
  [160, 45100],
  [170, 46400],
  [180, 47100],
  [190, 54800],
  [200, 63300],
  [210, 67700],
  [220, 72300],
  [230, 74700],
  [240, 77300],
  [250, 80300],
  [260, 81600],
  [270, 82700],
  [280, 89200],
  [290, 97200],
  [300, 102800],
  [310, 110800],
  [320, 117300],
  [330, 119900],
  [340, 122600],
  [350, 124500],
  [360, 126300],
];
