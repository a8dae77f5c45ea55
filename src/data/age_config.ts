import { table } from './table';

/** An age of the campaign (id 1 to 8), or the fixed setting of another kind of battle. */
export interface AgeRow {
  id: number;
  name: string;
  desc: string;
  /** The age's emblem. */
  icon: string;
  /** The map of the home base. */
  homePrefab: string;
  /** The building that each side defends in battle. */
  prefab: string;
  faceRight: boolean;
  /** Battle gold at the start. */
  initGold: number;
  addGoldPerMinute: number;
  battleBackground: string;
  worldPrefab: string;
  /** The guardian that the player gets on reaching the age. */
  homeManID?: number;
  /** Battle score of each building level. */
  levelScore: number;
  /** Hit points of the player's base in battle. */
  baseMaxHP: number;
}

interface Own {
  id: number;
  homeManID?: number;
  levelScore: number;
  baseMaxHP: number;
  /** 100 by default. */
  initGold?: number;
  /** This and the next two are numbers in the paths of the icon and the layouts. The id by default. */
  icon?: number;
  battle?: number;
  world?: number;
}

const homeMaps = ['map_home1', 'map_home2'];

const rows: Own[] = [
  { id: 1, levelScore: 4, baseMaxHP: 1000 },
  { id: 2, homeManID: 1, levelScore: 5, baseMaxHP: 2000 },
  { id: 3, homeManID: 2, levelScore: 6, baseMaxHP: 3000 },
  { id: 4, homeManID: 3, levelScore: 7, baseMaxHP: 4000 },
  { id: 5, homeManID: 4, levelScore: 8, baseMaxHP: 5000 },
  { id: 6, homeManID: 5, levelScore: 9, baseMaxHP: 6000 },
  { id: 7, homeManID: 6, levelScore: 10, baseMaxHP: 7000 },
  { id: 8, homeManID: 7, levelScore: 11, baseMaxHP: 8000, battle: 11 },
  // The towers.
  { id: 101, homeManID: 7, levelScore: 10, baseMaxHP: 300, initGold: 300, icon: 7, battle: 8, world: 1 },
  // The two tracks of dungeons.
  { id: 201, homeManID: 8, levelScore: 10, baseMaxHP: 300, initGold: 300, icon: 7, battle: 9, world: 1 },
  { id: 202, homeManID: 9, levelScore: 10, baseMaxHP: 300, initGold: 300, icon: 7, battle: 10, world: 1 },
  // The arena.
  { id: 301, homeManID: 7, levelScore: 11, baseMaxHP: 1000, icon: 8, battle: 12, world: 8 },
  // The new-year event.
  { id: 401, homeManID: 7, levelScore: 11, baseMaxHP: 1000, icon: 8, battle: 13, world: 8 },
];

export const sAgeConfig = table<AgeRow>(
  rows.map(({ id, icon = id, battle = id, world = id, initGold = 100, ...rest }) => ({
    ...rest,
    id,
    name: `age.name${id}`,
    desc: `age.desc${id}`,
    icon: `images/sd_icon/sd_icon${icon}`,
    homePrefab: `prefabs/ui/${homeMaps[id - 1] ?? 'map_home'}`,
    prefab: `prefabs/ui/battle_building_base${battle}`,
    faceRight: true,
    initGold,
    addGoldPerMinute: 1,
    battleBackground: `prefabs/battle_map/age${battle}`,
    worldPrefab: `prefabs/ui/world_map_age${world}`,
  })),
);
