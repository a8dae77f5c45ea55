/**
 * The arena's page and its dialogs.
 *
 *   images/arena/cloud             drifts across the page
 *   images/arena/medal1 to medal3  medals of the first three ranks
 *   images/arena/rename            marks a name that the player can change
 *   images/arena/fan1 to fan4      people who cheer at the lower edge of a battle
 */
import { emoji, type Pictures, shadow, svg } from '../kit';
import { firstRow } from '../scenery/fans';
import { cloud } from '../scenery/scenery';

const group = 'arena_page';

const pictures: Pictures = {
  'images/arena/cloud': svg(240, 110, `<g transform="translate(10 20)">${cloud(220, '#cfe8fb')}</g>`, {
    group,
  }),
  'images/arena/rename': shadow(emoji('pencil', { size: 44, group }), { y: 2, blur: 1 }),
  ...Object.fromEntries(firstRow.map((fan, i) => [`images/arena/fan${i + 1}`, fan])),
  ...Object.fromEntries(
    ['1st', '2nd', '3rd'].map((place, i) => [
      `images/arena/medal${i + 1}`,
      emoji(`${place}-place-medal`, { size: 76, group }),
    ]),
  ),
};
export default pictures;
