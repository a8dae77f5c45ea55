/*
 * Builds the home map's node tree but leaves the layout to components. The houses, empty signs and
 * empty roads are created first, and the same nodes then go both into the tree and to `Land`,
 * which positions and scales them by the plan for the player's age. Clouds and the wanderer
 * instead move on their own through `Drift`.
 */
import { node, use } from '../../engine/build';
import { sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { touchable } from '../../ui/kit';
import { AgeBackground } from '../age_background';
import { eBuildingType } from '../building_type';
import { BuildingAvatarAll } from './building_avatar_all';
import { buildingBt } from './building_bt';
import { BuildingSimpleAll } from './building_simple_all';
import { Drift } from './drift';
import { flag } from './flag';
import { Land } from './land';
import { Landmark } from './landmark';
import { MoveMan } from './move_man';

/** Width of a building's picture. */
const size = 240;

/** The home map with its buildings, people and sky. The pictures of `age` are replaced by those of the player's age. */
export function homeMap(name: string, age: number, buildings: number): Node {
  const art = (file: string): string => `images/age/age${age}/${file}`;
  // Types start at 1, while `Land` looks up houses and signs by type minus 1, so the order must
  // stay ascending.
  const types = Array.from({ length: buildings }, (_, i) => i + 1);
  const houses = types.map(house);
  const signs = types.map((type) => node(`bt${type}`));
  const paths = [1, 2].map((i) => node(`path${i}`));
  const men = paths.map((pathRoot, i) => node(`man${i + 1}`, {}, use(MoveMan, { pathRoot })));
  const back = sprite('back', art('back'), { w: 1040, h: 1640 }, use(AgeBackground));
  const ways = node('ways', {}, paths);
  const ground = node('mans', {}, houses, men);
  const slots = node('build_bt_root', {}, signs);
  // The background and the roads get the same shift and stretch from `Land`, which keeps the roads
  // on their place in the picture.
  const land = use(Land, { ground: [back.node, ways], houses, signs, paths, people: men });

  return node(
    name,
    { w: 720, h: 1280 },
    land,
    use(BuildingAvatarAll, { root: ground }),
    use(BuildingSimpleAll, { root: slots, btPrefab: () => buildingBt(land) }),
    back,
    drifting('cloud1', art('cloud1'), 560, 9, 1),
    drifting('cloud2', art('cloud2'), 500, 15, 1),
    drifting('cloud3', art('cloud1'), 452, 6, 0.5),
    node('horizon', { y: 322 }, use(Landmark)),
    drifting('wanderer', art('wanderer'), 345, -16, 0.6),
    ways,
    ground,
    slots,
  );
}

function house(type: number): Node {
  // The anchor puts the origin at the building's foot: of the 192 units of height, about 15 lie
  // below it.
  return touchable(
    `button_building${type}`,
    { w: size * 0.86, h: size * 0.8, anchor: [0.5, 0.08], sound: '' },
    sprite('shadow', 'kit/shadow', { w: size * 1.02, h: size * 0.3, y: 2 }),
    node('building_root'),
    type === eBuildingType.base && flag('flag', { x: size * 0.46, y: -6 }),
  ).node;
}

function drifting(name: string, picture: string, y: number, speed: number, scale: number): Node {
  // The scale is on the child, so `speed` and `y` stay in map units.
  return node(name, { y }, use(Drift, { speed }), sprite('picture', picture, { scale }, use(AgeBackground)));
}
