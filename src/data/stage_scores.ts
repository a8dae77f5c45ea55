import type { Curve } from './curve';

/**
 * Recommended battle scores of later stages. The scores of the stages in between are interpolated. They are about the
 * score of a player who plays half an hour twice a day. `npm run campaign -- shape` writes them.
 */
export const stageScores: Curve = [
  [85, 15200],
  [100, 19700],
  [110, 21200],
  [120, 23000],
  [130, 24000],
  [140, 24800],
  [150, 34000],
  [160, 37600],
  [170, 41900],
  [180, 43600],
  [190, 45700],
  [200, 46700],
  [210, 47600],
  [220, 60300],
  [230, 65500],
  [240, 71300],
  [250, 74800],
  [260, 76800],
  [270, 78300],
  [280, 79600],
  [290, 80700],
  [300, 82000],
  [310, 93800],
  [320, 117700],
  [330, 119700],
  [340, 121700],
  [350, 123400],
  [360, 124900],
];
