import { building } from '../buildings/building';
import { at, emoji, outline, type Picture, svg } from '../kit';

/** Icons for travelling, from age 3 on. */
const travel = ['', '', '', 'horse', 'sailboat', 'locomotive', 'airplane', 'rocket', 'flying-saucer'];

/** Adds a light outline, which is visible on a tab of any colour. */
export const tabSign = (picture: Picture): Picture => outline(picture, { color: '#fff6e0', width: 5 });

/** The icons of the main view's tabs that change with the age. */
export const tabSigns = (age: number): Record<string, Picture> => ({
  tab_home: tabSign(svg(96, 96, at(building(1, age, 3), 48, 45, { width: 128 }))),
  tab_world: tabSign(emoji(travel[age]!, { size: 96 })),
});
