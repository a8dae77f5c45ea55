import type { Curve } from './curve';

/**
 * Recommended battle scores of later stages; between these they rise evenly. It is about what somebody has who plays
 * half an hour twice a day: `npm run campaign -- trim` writes them.
 */
export const stageScores: Curve = [
  [100, 21200],
  [110, 22300],
  [120, 22700],
  [130, 23300],
  [140, 29600],
  [150, 35900],
  [160, 40100],
  [170, 42500],
  [180, 44200],
  [190, 45300],
  [200, 46300],
  [210, 52600],
  [220, 60000],
  [230, 63600],
  [240, 69700],
  [250, 74600],
  [260, 77900],
  [270, 79800],
  [280, 81000],
  [290, 86400],
  [300, 96600],
  [310, 107100],
  [320, 115000],
  [330, 118000],
  [340, 120800],
  [350, 123000],
  [360, 124800],
];
