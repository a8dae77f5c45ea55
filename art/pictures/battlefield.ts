/**
 * The battlefields, images/battle_map/age<number>/… The numbers are those of the age table: 1 to 7 are those ages, 11
 * is age 8, 8 is for the towers, 9 and 10 for the dungeons, 12 for the arena and 13 for the new year.
 * Both pictures repeat horizontally. y is 0 in the middle of the lane and points up:
 *
 *   far     1440 x 800, from y 60 to 860 (its middle is at 460)
 *   ground  1440 x 760, from y -592 to 168 (its middle is at -212), drawn over `far`
 */
import type { Pictures } from '../kit';
import { arenaFar, arenaGround, arenas } from '../scenery/arenas';
import { battleFar, battleGround } from '../scenery/battlefield';

const pictures: Pictures = {};
for (let age = 1; age <= 8; age++) {
  const path = `images/battle_map/age${age === 8 ? 11 : age}`;
  pictures[`${path}/far`] = battleFar(age);
  pictures[`${path}/ground`] = battleGround(age);
}
for (const [number, arena] of Object.entries(arenas)) {
  pictures[`images/battle_map/age${number}/far`] = arenaFar(arena);
  pictures[`images/battle_map/age${number}/ground`] = arenaGround(arena);
}
export default pictures;
