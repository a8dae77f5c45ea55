import { building } from '../buildings/building';
import { at, emoji, outline, type Picture, svg } from '../kit';

/** How each age sets out for new lands. */
const travel = ['', '', '', 'horse', 'sailboat', 'locomotive', 'airplane', 'rocket', 'flying-saucer'];

/** A light edge lifts it from a tab of any colour. */
export const tabSign = (picture: Picture): Picture => outline(picture, { color: '#fff6e0', width: 5 });

/** The signs of the main view's tabs that change with the homes and the ways of an age. */
export const tabSigns = (age: number): Record<string, Picture> => ({
  tab_home: tabSign(svg(96, 96, at(building(1, age, 3), 48, 45, { width: 128 }))),
  tab_world: tabSign(emoji(travel[age]!, { size: 96 })),
});
