import type { PlayerAttributeId } from './player_attribute_config';
import { table } from './table';

/** A building of the home base. */
export interface BuildingRow {
  /** 1000 × age + type. */
  id: number;
  name: string;
  desc: string;
  /** Text key of the bonus that its levels give. "${value}" in the text is replaced by the bonus. */
  upgradeDesc: string;
  icon: string;
  /** Seconds until the produced points can be collected. */
  produceSeconds: number;
  age: number;
  /** Level that the previous building of the age needs before this one can be unlocked. */
  unlockLevel: number;
  attributeObjectType: 'player';
  attributeObjectID: number;
  attributeType: PlayerAttributeId;
  attributePos: 'add';
  unlockReward?: string;
  maxLevel: number;
  attributePerLevel: number;
  /** Points per second at level 1. */
  produceParam1: number;
  /** Exponent and factor in the formula of the upgrade costs. */
  upgradeNeedParam1: number;
  upgradeNeedParam2: number;
}

interface AgeOfBuildings {
  types: number;
  maxLevel: number;
  unlockLevel: number;
  /** Points per second that the first building makes at level 1. */
  base: number;
  /** Bonus in percent for each level. Types 7 to 9 give a tenth of it. */
  bonus: number;
  /** `upgradeNeedParam1` of the first type, and the increase for each further type. */
  exponent: [first: number, step: number];
  /** Increase of `upgradeNeedParam2` for each further type. The first type has 1. */
  factorStep: number;
}

const ages: AgeOfBuildings[] = [
  { types: 3, maxLevel: 5, unlockLevel: 5, base: 10, bonus: 1, exponent: [1.5, 0.02], factorStep: 0.1 },
  { types: 6, maxLevel: 50, unlockLevel: 10, base: 10, bonus: 1, exponent: [1.5, 0.02], factorStep: 0.1 },
  { types: 9, maxLevel: 100, unlockLevel: 20, base: 50, bonus: 0.5, exponent: [1.4, 0.01], factorStep: 0.05 },
  {
    types: 9,
    maxLevel: 200,
    unlockLevel: 30,
    base: 250,
    bonus: 0.4,
    exponent: [1.16, 0.01],
    factorStep: 0.05,
  },
  {
    types: 9,
    maxLevel: 300,
    unlockLevel: 50,
    base: 500,
    bonus: 0.3,
    exponent: [1.06, 0.01],
    factorStep: 0.05,
  },
  {
    types: 9,
    maxLevel: 400,
    unlockLevel: 60,
    base: 1000,
    bonus: 0.2,
    exponent: [1.02, 0.01],
    factorStep: 0.1,
  },
  {
    types: 9,
    maxLevel: 500,
    unlockLevel: 100,
    base: 2000,
    bonus: 0.1,
    exponent: [1.12, 0.01],
    factorStep: 0.1,
  },
  {
    types: 9,
    maxLevel: 750,
    unlockLevel: 100,
    base: 4000,
    bonus: 0.1,
    exponent: [1.1, 0.05],
    factorStep: 0.1,
  },
];

/** By type: its production as a multiple of the first type's, and the attribute that its levels increase. */
const types: [multiplier: number, attribute: PlayerAttributeId][] = [
  [1, 'buildingMeleeSoldierMaxHPAddPercent'],
  [3, 'buildingRangeSoldierMaxHPAddPercent'],
  [9, 'buildingAirSoldierMaxHPAddPercent'],
  [18, 'buildingMeleeSoldierAttackAddPercent'],
  [36, 'buildingRangeSoldierAttackAddPercent'],
  [72, 'buildingAirSoldierAttackAddPercent'],
  [144, 'buildingMeleeSoldierAttackIntervalAddPercent'],
  [288, 'buildingRangeSoldierAttackIntervalAddPercent'],
  [576, 'buildingAirSoldierAttackIntervalAddPercent'],
];

const unlockRewards: Record<number, string> = { 1002: 'card/32/1', 1003: 'card/33/1' };

/** Removes rounding errors such as 1.6400000000000001. */
const exact = (value: number): number => Number(value.toFixed(4));

export const sBuildingConfig = table<BuildingRow>(
  ages.flatMap((age, a) =>
    types.slice(0, age.types).map(([multiplier, attributeType], t): BuildingRow => {
      const id = 1000 * (a + 1) + t + 1;
      return {
        id,
        name: `building.name${id}`,
        desc: `building.desc${id}`,
        upgradeDesc: `building.upgradeDesc${t + 1}`,
        icon: 'images/big_icon/hero_icon_sm/hero_icon1',
        produceSeconds: 5,
        age: a + 1,
        unlockLevel: t ? age.unlockLevel : 0,
        attributeObjectType: 'player',
        attributeObjectID: 0,
        attributeType,
        attributePos: 'add',
        unlockReward: unlockRewards[id],
        maxLevel: age.maxLevel,
        attributePerLevel: exact(t < 6 ? age.bonus : age.bonus / 10),
        produceParam1: age.base * multiplier,
        upgradeNeedParam1: exact(age.exponent[0] + age.exponent[1] * t),
        upgradeNeedParam2: exact(1 + age.factorStep * t),
      };
    }),
  ),
);
