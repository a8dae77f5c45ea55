import { table } from './table';

/** A guardian of the home base. */
export interface HomeManRow {
  id: number;
  name: string;
  /** Text key: how the player gets it. */
  desc: string;
  /** Text key of its bonus. */
  attrDesc: string;
  icon: string;
  /** Prefabs of the two kinds of people that can walk around in the home base. */
  man1: string;
  man2: string;
  attributeObjectType: 'player';
  attributeObjectID: number;
  attributeType: string;
  attributePos: 'percentAdd';
  attributeValue: number;
}

const row = (
  id: number,
  icon: number,
  walkers: string,
  attributeType = 'techPointExtRewardPercent',
  attrDesc = 1,
): HomeManRow => ({
  id,
  name: `homeMan.name${id}`,
  desc: `home.desc${Math.min(id, 101)}`,
  attrDesc: `homeMan.attrDesc${attrDesc}`,
  icon: `images/main/guardian_icon/guardian_icon${icon}`,
  man1: `prefabs/customer/${walkers}/customer1`,
  man2: `prefabs/customer/${walkers}/customer2`,
  attributeObjectType: 'player',
  attributeObjectID: 0,
  attributeType,
  attributePos: 'percentAdd',
  attributeValue: 1,
});

export const sHomeManConfig = table<HomeManRow>([
  ...[1, 2, 3, 4, 5, 6].map((id) => row(id, id, `map${id}`)),
  row(7, 8, 'map7'),
  row(101, 7, 'active_skin1'),
  row(102, 9, 'active_skin2'),
  row(103, 10, 'active_skin3', 'allSoldierMaxHPPercent', 103),
  row(104, 11, 'active_skin4', 'allSoldierAttackPercent', 104),
  row(105, 12, 'active_skin5', 'allSoldierMaxHPPercent', 105),
]);
