import type { Node } from '../../../engine/node';
import { homeMap } from '../../land/home_map';

/** The second age: six buildings. */
export default function mapHome2(): Node {
  return homeMap('map_home2', 2, 6);
}
