import type { Node } from '../../../engine/node';
import { homeMap } from '../../land/home_map';

/** The first age: three buildings. */
export default function mapHome1(): Node {
  const places = [
    { x: -160, y: 110 },
    { x: 160, y: -80 },
    { x: -140, y: -282 },
  ];
  return homeMap('map_home1', { age: 1, places, size: 270 });
}
