import type { Node } from '../../../engine/node';
import { homeMap } from '../../land/home_map';

/** The second age: six buildings. */
export default function mapHome2(): Node {
  const places = [212, -74, -360].flatMap((y) => [-170, 170].map((x) => ({ x, y })));
  return homeMap('map_home2', { age: 2, places, size: 230 });
}
