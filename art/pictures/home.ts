/**
 * The land of the home base in each age, images/age/age<1 to 8>/…
 *
 *   back        1040 x 1640, its middle is the screen's middle
 *   front       1040 x 190, along the lower edge
 *   cloud1, 2   drift across the sky;  wanderer crosses the land (it looks to the left)
 *   landmark    what nobody forgets of this age, with its moving parts beside it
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
