import type { Node } from '../../../engine/node';
import { homeMap } from '../../land/home_map';

const columns = [-230, 0, 230];
const rows = [214, -38, -290];

/** From the third age on: nine buildings. Those in the middle stand nearer, which is more of a village than a grid. */
export default function mapHome(): Node {
  const places = rows.flatMap((y) => columns.map((x) => ({ x, y: x ? y : y - 26 })));
  return homeMap('map_home', { age: 3, places, size: 214, quiet: true });
}
