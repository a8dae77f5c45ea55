/*
 * Builds the monster table from number patterns rather than from written-out rows. `row` fills the
 * basic fields and derives the text keys from the id, `bigBoss` adds a warning picture, and
 * `withReward` copies a row and adds the drop, attribute and price fields. Rows that skip
 * `withReward`, from 12032 on, leave those optional fields undefined.
 */
import { table } from '../../data/table';

export interface MonsterRow {
  id: number;
  name: string;
  desc: string;
  bigIcon?: string;
  type: 'normal' | 'boss' | 'bigBoss' | 'chest';
  avatarID: number;
  dropChance?: number;
  dropBill?: number;
  attributeDesc?: string;
  attributeType?: 'attackPercent';
  attributePos?: 'base';
  attributeValue?: number;
  price?: number;
}

/**
 * A boss passes the avatar of the normal monster with the same last digits: 11011 uses avatar
 * 10011. Without the argument, the avatar id is the monster id.
 */
const row = (id: number, type: MonsterRow['type'], avatarID = id): MonsterRow => ({
  id,
  name: `monster.name${id}`,
  desc: `monster.desc${id}`,
  type,
  avatarID,
});

/** Adds a reward for defeating the monster. */
const withReward = (monster: MonsterRow, dropBill = 100, desc = (monster.id % 5) + 1): MonsterRow => ({
  ...monster,
  dropChance: 0.1,
  dropBill,
  attributeDesc: `monster.attributeDesc${desc}`,
  attributeType: 'attackPercent',
  attributePos: 'base',
  attributeValue: 100,
  price: 100,
});

/**
 * The first six ids get the icons 2 to 7 from their position in the list. 12031 to 12033 use 2 to
 * 4 again.
 */
const bigBoss = (id: number, icon: number): MonsterRow => ({
  ...row(id, 'bigBoss'),
  bigIcon: `images/warning/warning${icon}`,
});

/** 11 to 18, 21 to 28 and 31 to 38. */
const numbers = [10, 20, 30].flatMap((first) => [1, 2, 3, 4, 5, 6, 7, 8].map((n) => first + n));

/** Monsters. No battle uses them yet. */
export const sMonsterConfig = table<MonsterRow>([
  ...numbers.map((number) => withReward(row(10000 + number, 'normal'))),
  ...numbers.map((number) => withReward(row(11000 + number, 'boss', 10000 + number))),
  ...[12011, 12012, 12013, 12021, 12022, 12023].map((id, i) => withReward(bigBoss(id, 2 + i), 4800, 48)),
  withReward(bigBoss(12031, 2), 6300, 63),
  bigBoss(12032, 3),
  bigBoss(12033, 4),
  row(13001, 'boss'),
  row(13002, 'boss'),
  row(14001, 'normal'),
  row(15001, 'chest'),
]);
