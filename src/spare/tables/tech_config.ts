/*
 * Builds the technology tree from a compact list of gifts for each age. `unlock` and `strengthen`
 * create the gifts, and the last step adds the id, the age and the text keys, which follow from
 * the position in the list. The order in `ages` is therefore part of the data: a gift inserted in
 * the middle changes the ids and texts of the later ones in its age.
 */
import { table } from '../../data/table';

/** A node of the technology tree. No screen shows the tree. */
export interface TechRow {
  id: number;
  age: number;
  /** `name` and `desc` are text keys. */
  name: string;
  desc: string;
  icon: string;
  /** The soldier that the first level unlocks. */
  soldierID?: number;
  attributeObjectType?: 'soldier';
  attributeObjectID?: number;
  attributeType?: 'maxHP' | 'attack' | 'attackInterval';
  attributePos?: 'add' | 'addPercent';
  /** Values by level. */
  attributeValues?: number[];
  /** Price of each level. */
  upgradePointNeedArray: number[];
}

/**
 * The omitted fields depend on the position in `ages`, so a gift can't set them itself.
 */
type Gift = Omit<TechRow, 'id' | 'age' | 'name' | 'desc'>;

const icons = { maxHP: 40, attack: 41, attackInterval: 41 } as const;
const buffIcon = (number: number) => `images/main/buff_icon/buff_icon${number}`;

/**
 * Has a single price, so an unlock has only one level.
 */
const unlock = (soldierID: number, cost: number): Gift => ({
  icon: buffIcon(40),
  soldierID,
  upgradePointNeedArray: [cost],
});

/**
 * Creates five levels. With a cost of 50 the prices are 50, 100, 200, 350 and 550. The values rise
 * from 5 to 25 percent, but for `attackInterval` they fall from -2 to -10, because a shorter
 * interval means faster attacks.
 */
const strengthen = (soldier: number, attributeType: keyof typeof icons, cost: number): Gift => ({
  icon: buffIcon(icons[attributeType]),
  attributeObjectType: 'soldier',
  attributeObjectID: soldier,
  attributeType,
  attributePos: 'addPercent',
  attributeValues: [1, 2, 3, 4, 5].map((level) => level * (attributeType === 'attackInterval' ? -2 : 5)),
  upgradePointNeedArray: [1, 2, 4, 7, 11].map((factor) => factor * cost),
});

const ages: Gift[][] = [
  [
    strengthen(1001, 'maxHP', 50),
    strengthen(1001, 'attack', 50),
    unlock(1002, 200),
    strengthen(1002, 'attack', 80),
    strengthen(1002, 'attackInterval', 80),
    unlock(1003, 500),
    strengthen(1003, 'maxHP', 120),
    strengthen(1003, 'attack', 120),
  ],
  [
    strengthen(2001, 'maxHP', 400),
    strengthen(2001, 'attack', 400),
    unlock(2002, 1500),
    strengthen(2002, 'attack', 600),
    unlock(2005, 3000),
    strengthen(2005, 'maxHP', 900),
    unlock(2004, 5000),
    strengthen(2004, 'attackInterval', 1200),
  ],
  [
    strengthen(3001, 'maxHP', 3000),
    strengthen(3001, 'attack', 3000),
    unlock(3002, 12_000),
    strengthen(3002, 'attack', 5000),
    unlock(3003, 20_000),
    strengthen(3003, 'maxHP', 7000),
    unlock(3005, 30_000),
    strengthen(3005, 'attack', 9000),
    strengthen(3005, 'attackInterval', 9000),
  ],
];

export const sTechConfig = table<TechRow>(
  ages.flatMap((gifts, i) =>
    gifts.map((gift, node) => {
      // The third gift of the second age gets 2 * 1000 + 2 + 1 = 2003. Soldier ids look alike but
      // are separate numbers: node 1003 unlocks soldier 1002.
      const id = (i + 1) * 1000 + node + 1;
      return { id, age: i + 1, name: `tech.name${id}`, desc: `tech.desc${id}`, ...gift };
    }),
  ),
);
