/**
 * The battlefields, images/battle_map/age<number>/… as the age table numbers them (11 is Mars; 8 the towers,
 * 9 and 10 the dungeons, 12 the arena, 13 the new year).
 * Both pieces are 1440 wide and go on to the left and right with themselves. Seen from the middle of the lane:
 *
 *   far     1440 x 800, from 60 to 860 above it (its own middle at y 460)
 *   ground  1440 x 760, laid over the far land, from 168 above it to 592 below (its own middle at y -212)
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
