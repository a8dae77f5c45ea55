import { node, use } from '../../engine/build';
import { sprite } from '../../engine/components';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { touchable } from '../../ui/kit';
import { AgeBackground } from '../age_background';
import { BuildingAvatarAll } from './building_avatar_all';
import { buildingBt } from './building_bt';
import { BuildingSimpleAll } from './building_simple_all';
import { Drift } from './drift';
import { FillHeight } from './fill_height';
import { flag } from './flag';
import { Landmark } from './landmark';
import { MoveMan } from './move_man';

export interface HomeMapPlan {
  /** Whose pictures the map has until it is shown. */
  age: number;
  /** Where the buildings stand, by type, from the middle of the screen. */
  places: Vec2[];
  /** Width of a building. */
  size: number;
  /** Many buildings stand close together, so each says less. */
  quiet?: boolean;
}

/** Where the road turns, beside the buildings: nobody stops there. */
const turn: Vec2[] = [
  { x: 300, y: 72 },
  { x: 386, y: 0 },
  { x: 300, y: -112 },
];
/** Where each walker goes along the road, and likes to stand. */
const roads: Vec2[][] = [
  [{ x: -330, y: 92 }, { x: -90, y: 86 }, { x: 143, y: 76 }, ...turn, { x: 115, y: -172 }],
  [
    { x: -300, y: -195 },
    { x: -115, y: -164 },
    { x: 115, y: -172 },
    ...[...turn].reverse(),
    { x: 143, y: 76 },
  ],
];
const pictureWidth = 240;
const screenWidth = 720;

/** The land of the home base with its buildings, people and sky. */
export function homeMap(name: string, { age, places, size, quiet }: HomeMapPlan): Node {
  const art = (file: string): string => `images/age/age${age}/${file}`;
  const scale = size / pictureWidth;
  // A building's gold reaches farther than its walls.
  const widest = Math.max(...places.map(({ x }) => Math.abs(x))) + size * 0.26 + 66;

  const paths = roads.map((road, i) => path(`path${i + 1}`, road));
  const men = paths.map((pathRoot, i) => node(`man${i + 1}`, {}, use(MoveMan, { pathRoot })));
  const buildings = [
    ...places.map((place, i) => buildingPlace(i + 1, place, size, scale)),
    flag('flag', { x: places[0].x + size * 0.44, y: places[0].y - 6 }),
  ];
  const ground = node('mans', {}, buildings, men);
  const signs = places.map((place, i) => node(`bt${i + 1}`, place));
  const slots = node('build_bt_root', {}, signs);

  return node(
    name,
    { w: 720, h: 1280 },
    use(FillHeight, {
      largest: screenWidth / 2 / widest,
      standing: [...buildings, ...signs],
    }),
    use(BuildingAvatarAll, { root: ground }),
    use(BuildingSimpleAll, { root: slots, btPrefab: () => buildingBt({ size, quiet }) }),
    sprite('back', art('back'), { w: 1040, h: 1640 }, use(AgeBackground)),
    drifting('cloud1', art('cloud1'), 560, 9, 1),
    drifting('cloud2', art('cloud2'), 500, 15, 1),
    drifting('cloud3', art('cloud1'), 452, 6, 0.5),
    node('horizon', { y: 322 }, use(Landmark)),
    drifting('wanderer', art('wanderer'), 345, -16, 0.6),
    paths,
    ground,
    slots,
  );
}

function buildingPlace(type: number, place: Vec2, size: number, scale: number): Node {
  return touchable(
    `button_building${type}`,
    { ...place, w: size * 0.86, h: size * 0.8, anchor: [0.5, 0.08], sound: '' },
    sprite('shadow', 'kit/shadow', { w: size * 1.02, h: size * 0.3, y: 2 }),
    node('building_root', { scale }),
  ).node;
}

function drifting(name: string, picture: string, y: number, speed: number, scale: number): Node {
  return node(name, { y }, use(Drift, { speed }), sprite('picture', picture, { scale }, use(AgeBackground)));
}

function path(name: string, road: Vec2[]): Node {
  return node(
    name,
    {},
    road.map((point, i) =>
      node(
        `point${i + 1}`,
        point,
        !turn.includes(point) && [node('key1', { x: -18, y: 8 }), node('key2', { x: 18, y: -8 })],
      ),
    ),
  );
}
