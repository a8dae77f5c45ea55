/**
 * The interface of the ages 3 to 8, images/main/age/age<3 to 8>/…: it has the pictures of the first ages ("ui/…") in the
 * style of the age's buildings. Each age has an atlas. Three pictures exist only here, and age1 has them too:
 *
 *   emblem_panel      the background of the button with the age's emblem
 *   ornament_top      a roof behind the ribbon of a dialog. Both have the same middle.
 *   ornament_corner   a foot behind the panel, centred on its lower left corner, and mirrored on the right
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
