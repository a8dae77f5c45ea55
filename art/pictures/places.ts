/**
 * The places that grow up with the people: images/places/… in the first two ages, images/main/age/age<3 to 8>/… later.
 *
 *   temple            where the stars send cards, 1040 x 1640
 *   altar             the table below the cards, 480 x 250
 *   brazier, fire     stand on either side
 *   card_table        where the player's cards lie, 1040 x 1640
 *   arena             1040 x 1640
 *   podium            below the emblem of a division, 460 x 200
 */
import type { Picture, Pictures } from '../kit';
import { cardTable } from '../scenery/card_table';
import { colosseum, podium } from '../scenery/colosseum';
import { altar, brazier, flame, templeBackdrop, temples } from '../scenery/temples/temple';

const pictures: Pictures = {};
for (const age of [1, 3, 4, 5, 6, 7, 8]) {
  const temple = temples[age]!;
  // The arena's page is made ready while the player is at home, and brings what stands in the temple along.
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
