import type { Node } from '../../../engine/node';
import { homeMap } from '../../land/home_map';

/** From the third age on: nine buildings. */
export default function mapHome(): Node {
  return homeMap('map_home', 3, 9);
}
