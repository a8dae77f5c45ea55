/**
 * The backgrounds of pages that change with the age: images/places/… in the ages 1 and 2, images/main/age/age<3 to 8>/…
 * later.
 *
 *   temple            the page that draws cards, 1040 x 1640
 *   altar             the table below the drawn cards, 480 x 250
 *   brazier, fire     stand on both sides of the altar
 *   card_table        the page of the player's cards, 1040 x 1640
 *   arena             the arena's page, 1040 x 1640
 *   podium            stands below the emblem of a division, 460 x 200
 */
import type { Picture, Pictures } from '../kit';
import { cardTable } from '../scenery/card_table';
import { colosseum, podium } from '../scenery/colosseum';
import { altar, brazier, flame, templeBackdrop, temples } from '../scenery/temples/temple';

const pictures: Pictures = {};
for (const age of [1, 3, 4, 5, 6, 7, 8]) {
  const temple = temples[age]!;
  // The podium and the parts of the temple share an atlas, because the game loads the pictures of both pages early.
  const group = `standing${age}`;
  const places: Record<string, Picture> = {
    temple: templeBackdrop(temple),
    altar: altar(temple, group),
    brazier: brazier(temple, group),
    fire: flame(temple, group),
    card_table: cardTable(age),
    arena: colosseum(age),
    podium: podium(age, group),
  };
  const folder = age === 1 ? 'images/places' : `images/main/age/age${age}`;
  for (const [name, picture] of Object.entries(places)) pictures[`${folder}/${name}`] = picture;
}
export default pictures;
