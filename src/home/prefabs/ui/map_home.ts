import type { Node } from '../../../engine/node';
import { homeMap } from '../../land/home_map';

/** From the third age on: nine buildings. */
export default function mapHome(): Node {
  const places = [200, -83, -366].flatMap((y) => [-230, 0, 230].map((x) => ({ x, y })));
  return homeMap('map_home', { age: 3, places, size: 212, bubble: 128 });
}
