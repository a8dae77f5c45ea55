/**
 * Where the stars send cards, in the look of each age: images/cards/… in the first two, images/main/age/age<3 to 8>/…
 * later.
 *
 *   temple            its backdrop, 1040 x 1640
 *   altar             the table below the cards, 480 x 250
 *   brazier, fire     stand on either side
 */
import type { Pictures } from '../kit';
import { altar, brazier, flame, templeBackdrop, temples } from '../scenery/temples/temple';

const pictures: Pictures = {};
for (const [age, temple] of Object.entries(temples)) {
  const folder = age === '1' ? 'images/cards' : `images/main/age/age${age}`;
  const group = `temple${age}`;
  pictures[`${folder}/temple`] = templeBackdrop(temple);
  pictures[`${folder}/altar`] = altar(temple, group);
  pictures[`${folder}/brazier`] = brazier(temple, group);
  pictures[`${folder}/fire`] = flame(temple, group);
}
export default pictures;
