import { node } from '../../engine/build';
import { sprite } from '../../engine/components';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { eBuildingType } from '../building_type';
import { smoke } from './smoke';

/** Top of the industry building's chimney, relative to the building's foot. The index is `step`. */
const chimneys: Vec2[] = [
  { x: 0, y: 0 },
  { x: -38, y: 196 },
  { x: -52, y: 188 },
  { x: -50, y: 180 },
  { x: -42, y: 172 },
  { x: -38, y: 162 },
  { x: -36, y: 162 },
];

/** Layout "prefabs/building/building<type>/age<age>/building<step>". The building's foot is at the node's position. */
export function building(path: string): Node {
  const [type, age, step] = path.match(/\d+/g)!.map(Number);
  return node(
    'building',
    {},
    sprite('picture', path.replace('prefabs', 'images'), { anchor: [0.5, 0.125] }),
    step > 0 && type === eBuildingType.industry && smoke('smoke', chimneys[step]),
    // In the first two ages, smoke rises above the base.
    step > 0 && type === eBuildingType.base && age < 3 && smoke('smoke', { x: 2, y: 176 }),
  );
}
