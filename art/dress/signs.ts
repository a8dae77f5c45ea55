import { building } from '../buildings/building';
import { at, emoji, type Picture, svg } from '../kit';

/** How each age sets out for new lands. */
const travel = ['', '', '', 'horse', 'sailboat', 'locomotive', 'airplane', 'rocket', 'flying-saucer'];

/** The signs of the main view's tabs that change with the homes and the ways of an age. */
export const tabSigns = (age: number): Record<string, Picture> => ({
  tab_home: svg(96, 96, at(building(1, age, 3), 48, 38, { width: 146 })),
  tab_world: emoji(travel[age]!, { size: 96 }),
});
