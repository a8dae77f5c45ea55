import type { Node } from '../../../engine/node';
import { homeMap } from '../../land/home_map';

/** The second age: six buildings. */
export default function mapHome2(): Node {
  const places = [254, -22, -298].flatMap((y) => [-170, 170].map((x) => ({ x, y })));
  return homeMap('map_home2', { age: 2, places, size: 224 });
}
