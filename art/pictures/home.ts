/**
 * The land of the home base, images/age/age<1 to 8>/…
 *
 *   back        the land, 1040 x 1640, centred on the screen
 *   front       the foreground at the lower edge, 1040 x 190
 *   cloud1, 2   drift across the sky
 *   wanderer    an animal or vehicle that crosses the land. It looks to the left.
 *   landmark    a sight of the age. Its moving parts are separate pictures.
 */
import type { Pictures } from '../kit';
import { homeBackdrop, homeCloud, homeFront, wanderer } from '../scenery/home';
import { landmark } from '../scenery/landmarks';

const pictures: Pictures = {};
for (let age = 1; age <= 8; age++) {
  const path = `images/age/age${age}`;
  pictures[`${path}/back`] = homeBackdrop(age);
  pictures[`${path}/front`] = homeFront(age);
  pictures[`${path}/cloud1`] = homeCloud(age, 240);
  pictures[`${path}/cloud2`] = homeCloud(age, 150);
  pictures[`${path}/wanderer`] = wanderer(age);
  for (const [part, picture] of Object.entries(landmark(age))) pictures[`${path}/${part}`] = picture;
}
export default pictures;
