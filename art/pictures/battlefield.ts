/**
 * The battlefields, images/battle_map/age<number>/… as the age table numbers them (11 is Mars).
 * Both pieces are 1440 wide and go on to the left and right with themselves.
 *
 *   far     1440 x 760, the horizon 200 above its lower edge
 *   ground  1440 x 560, laid over the far land: 120 of trees, then the lane
 */
import type { Pictures } from '../kit';
import { battleFar, battleGround } from '../scenery/battlefield';

const pictures: Pictures = {};
for (let age = 1; age <= 8; age++) {
  const path = `images/battle_map/age${age === 8 ? 11 : age}`;
  pictures[`${path}/far`] = battleFar(age);
  pictures[`${path}/ground`] = battleGround(age);
}
export default pictures;
