import type { Node } from '../../../engine/node';
import { homeMap } from '../../land/home_map';

/** The first age: three buildings. */
export default function mapHome1(): Node {
  return homeMap('map_home1', 1, 3);
}
