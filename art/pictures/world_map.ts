/**
 * The maps of the campaign, images/world_map/age<1 to 8>/strip<1 …>: strips of 960 wide, the first one at the far end.
 * Together they reach from `above` over the last stage to `below` under the first one (see scenery/world_map.ts).
 */
import type { Pictures } from '../kit';
import { worldMap } from '../scenery/world_map';

const pictures: Pictures = {};
for (let age = 1; age <= 8; age++) {
  for (const [i, strip] of worldMap(age).entries()) {
    pictures[`images/world_map/age${age}/strip${i + 1}`] = strip;
  }
}
export default pictures;
