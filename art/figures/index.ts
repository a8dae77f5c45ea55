/** All animated figures of the game. */
import type { FigureData } from '../../src/engine/figure/figure_data';
import type { Bundle, Pictures } from '../kit';
import arena from './arena';
import { bases } from './bases';
import { bullets } from './bullets';
import { cardPictures } from './card_pictures';
import { buildingEffects, soldierEffects } from './effects';
import { explosions } from './explosions';
import home from './home';
import rewards from './rewards';
import { assemble, type Rig } from './rig';
import { skills } from './skills';
import { sky } from './sky';
import age1 from './soldiers/age1';
import age2 from './soldiers/age2';
import age3 from './soldiers/age3';
import age4 from './soldiers/age4';
import age5 from './soldiers/age5';
import age6 from './soldiers/age6';
import age7 from './soldiers/age7';
import age8 from './soldiers/age8';
import { outfits } from './soldiers/barbarians';
import { giants, heroes } from './soldiers/heroes';
import { chief, guide } from './villagers';

export interface FigureSet {
  bundle: Bundle;
  figures: Record<string, FigureData>;
  /** Pictures by path: the parts of the figures, and in the bundle "game" also the soldiers on cards. */
  pictures: Pictures;
}

/**
 * The folder starts the figure's path, and the group goes to assemble. Several entries may share a
 * folder, as the soldiers do.
 */
type RigFolder = [folder: string, group: string, rigs: Record<string, Rig>];

/**
 * Assembles each rig and files its data under folder and name, so age_light from home becomes
 * spine/effect/age_light. Names must be unique within a folder, even across groups: a later rig
 * silently replaces the figure of an earlier one. The pictures of all rigs land in one record and
 * follow the same rule by path.
 */
function collect(bundle: Bundle, rigs: RigFolder[]): FigureSet {
  const set: FigureSet = { bundle, figures: {}, pictures: {} };
  for (const [folder, group, all] of rigs) {
    for (const [name, rig] of Object.entries(all)) {
      const { data, pictures } = assemble(name, group, rig);
      set.figures[`${folder}/${name}`] = data;
      Object.assign(set.pictures, pictures);
    }
  }
  return set;
}

/**
 * Each base gets a group of its own, named after it, while other rigs share the group of their
 * entry.
 */
const game = collect('game', [
  ['spine/soldier', 'soldiers1', age1],
  ['spine/soldier', 'soldiers2', age2],
  ['spine/soldier', 'soldiers3', age3],
  ['spine/soldier', 'soldiers4', age4],
  ['spine/soldier', 'soldiers5', age5],
  ['spine/soldier', 'soldiers6', age6],
  ['spine/soldier', 'soldiers7', age7],
  ['spine/soldier', 'soldiers8', age8],
  ['spine/soldier', 'heroes', heroes],
  ['spine/soldier', 'outfits', outfits],
  ['spine/soldier', 'giants', giants],
  ['spine/effect', 'effects', soldierEffects],
  ['spine/effect', 'effects', buildingEffects],
  ['spine/effect', 'rewards', rewards],
  ['spine/effect', 'home', home],
  ['spine/arena', 'arena', arena],
  ['spine/bullet', 'bullets', bullets],
  ['spine/particle', 'explosions', explosions],
  ['spine/skill', 'skills', skills],
  ['spine/sky', 'sky', sky],
  ...Object.entries(bases).map(([name, base]): RigFolder => ['spine/base', name, { [name]: base }]),
  ['spine/people', 'people', { guide }],
]);
// The card pictures are made from the finished figures and their parts, so this has to run after
// collect. They join the record of the bundle "game".
Object.assign(game.pictures, cardPictures(game.figures, game.pictures));

/**
 * The chief is collected for the bundle "login"; the guide, in the same folder, belongs to "game".
 */
export default [game, collect('login', [['spine/people', '', { chief }]])];
