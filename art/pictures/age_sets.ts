/**
 * The interface of the ages from the third on, images/main/age/age<3 to 8>/…: the pictures of the kit ("ui/…") made of
 * what the age builds with, one small sheet each. So a dialog is one of its homes, and has two pictures more:
 *
 *   ornament_top      the roof: it stands behind the ribbon, and both have the same middle
 *   ornament_corner   what it stands on: behind the panel, whose lower left corner is its middle; the other side shows
 *                     it mirrored
 */
import { bronzeSet } from '../dress/bronze';
import { castleSet } from '../dress/castle';
import { citySet } from '../dress/city';
import { compact } from '../dress/compact';
import { hideOrnaments } from '../dress/hide';
import { marsSet } from '../dress/mars';
import { moonSet } from '../dress/moon';
import type { AgeSet } from '../dress/set';
import { steamSet } from '../dress/steam';
import type { Pictures } from '../kit';

const sets: Record<number, () => AgeSet> = {
  1: hideOrnaments,
  3: bronzeSet,
  4: castleSet,
  5: steamSet,
  6: citySet,
  7: moonSet,
  8: marsSet,
};

const pictures: Pictures = {};
for (const [age, make] of Object.entries(sets))
  for (const [file, picture] of Object.entries(compact(make())))
    pictures[`images/main/age/age${age}/${file}`] = { ...picture, group: `age${age}`, quality: 81 };
export default pictures;
