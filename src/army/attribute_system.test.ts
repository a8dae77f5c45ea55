/*
 * Checks how AttributeSystem turns the bonuses held in its slots into values. Each test builds its
 * own systems from the real player or soldier table, writes bonuses through named slots and
 * compares the totals read back. The expected numbers therefore rest on the initial values of
 * those tables as well as on the formula. Together the tests cover combining slots, passing
 * changes on to dependent attributes, copying, and applying the player's percentages to a soldier.
 */
import { beforeEach, expect, test } from 'vitest';
import { type PlayerAttributeId, sPlayerAttributeConfig } from '../data/player_attribute_config';
import { sSoldierAttributeConfig } from '../data/soldier_attribute_config';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { eAttributePos } from './attribute_slot';
import { AttributeSystem, eAttributeValueType } from './attribute_system';
import { applySoldierPercents } from './soldier_percents';

beforeEach(() => {
  setHost(new HeadlessHost());
});

/**
 * Each call gives a separate system, so bonuses from one test can't reach the next.
 */
function playerSystem(): AttributeSystem {
  const system = new AttributeSystem();
  system.init(sPlayerAttributeConfig);
  return system;
}

// The attribute starts at 100. In the third case (100 + 50) * 2 / 3 + 7 gives 107. A `mul` of
// -1.15 divides, so it cancels the 1.15 before it. A `percentAdd` of -150 would leave -50%, which
// is held at 0, so just the `extend` of 3 remains. A divisor below 1 counts as 1, so 0.5 doesn't
// double the value.
test('the bonuses of all slots are combined in one value', () => {
  const system = playerSystem();
  expect(system.getValue('maxActionCurrency')).toBe(50);
  const cases: [steps: [slot: string, pos: keyof typeof eAttributePos, value: number][], total: number][] = [
    [[], 100],
    [
      [
        ['a', 'percentAdd', 5],
        ['b', 'percentAdd', 5],
      ],
      110,
    ],
    [
      [
        ['a', 'add', 50],
        ['a', 'mul', 2],
        ['b', 'div', 3],
        ['b', 'extend', 7],
      ],
      107,
    ],
    [
      [
        ['a', 'mul', 1.15],
        ['a', 'mul', -1.15],
      ],
      100,
    ],
    [
      [
        ['a', 'percentAdd', -150],
        ['a', 'extend', 3],
      ],
      3,
    ],
    [[['a', 'div', 0.5]], 100],
  ];
  for (const [steps, total] of cases) {
    for (const [slot, pos, value] of steps)
      system.getSlot(slot).addPosValue('battleAttackAddPercent', pos, value);
    expect(system.getValue('battleAttackAddPercent')).toBeCloseTo(total);
    // Both slots are emptied because the cases share one system. The table's 100 sits in a slot of
    // its own and survives.
    system.getSlot('a').clear();
    system.getSlot('b').clear();
  }
  // Without a base the total stays 0 whatever the percentage is. Code that needs the 110 has to
  // ask for the percent part.
  system.getSlot('a').addPosValue('allSoldierMaxHPPercent', 'percentAdd', 10);
  expect(system.getValue('allSoldierMaxHPPercent')).toBe(0);
  expect(system.getValue('allSoldierMaxHPPercent', eAttributeValueType.percent)).toBe(110);
});

test('an attribute that gets a percentage of another one changes with it', () => {
  const system = playerSystem();
  system.getSlot('a').addConvertPercent('battleInitGold', 'maxActionCurrency', 50);
  expect(system.getValue('battleInitGold')).toBe(25);
  // The read above has cached 25. This change must also drop that cached value, through the
  // dependant registered by `addConvertPercent`: 50% of 70 is 35.
  system.getSlot('vip').addPosValue('maxActionCurrency', 'add', 20);
  expect(system.getValue('battleInitGold')).toBe(35);
});

test('changing a copy leaves the original alone, and a list of values can set the initial values', () => {
  const soldier = new AttributeSystem();
  soldier.init(sSoldierAttributeConfig);
  expect(soldier.toArray()).toEqual([
    { key: 'spineScale', value: 100 },
    { key: 'shootCount', value: 1 },
  ]);
  soldier.getSlot('card').addPosValue('maxHP', 'add', 200);
  const copy = soldier.clone();
  copy.getSlot('player').setPosValue('maxHP', eAttributePos.mul, 1.5);
  expect([soldier.getValue('maxHP'), copy.getValue('maxHP')]).toEqual([200, 300]);

  const received = new AttributeSystem();
  received.init(sSoldierAttributeConfig);
  // The totals of the copy become plain initial values here, so its 200 * 1.5 arrives as 300. Null
  // items and keys that the table lacks are skipped.
  received.fromArray([...copy.toArray(), { key: 'unknown', value: 5 }, null]);
  expect(received.toDic()).toEqual(copy.toDic());
});

test("the player's bonuses for all soldiers and for one kind change a soldier's hit points, attack and attack speed", () => {
  const [player, soldier] = [playerSystem(), new AttributeSystem()];
  soldier.init(sSoldierAttributeConfig);
  const base = { maxHP: 100, attack: 10, attackInterval: 3 } as const;
  const stats = Object.keys(base) as (keyof typeof base)[];
  for (const stat of stats) soldier.getSlot('card').setPosValue(stat, 'add', base[stat]);
  const before = stats.map((stat) => soldier.getValue(stat));
  for (const stat of ['MaxHP', 'Attack', 'AttackInterval'])
    player.getSlot('card').setPosValue(`allSoldier${stat}Percent` as PlayerAttributeId, 'add', 25);
  for (const stat of ['MaxHP', 'Attack', 'AttackInterval'])
    player.getSlot('card').setPosValue(`meleeSoldier${stat}AddPercent` as PlayerAttributeId, 'add', 25);
  applySoldierPercents(soldier, player, 'melee');
  const after = stats.map((stat) => soldier.getValue(stat));
  // The two bonuses of 25 are summed to 50% before they are applied; multiplying them would give
  // 1.5625. Attack speed rises by the same factor, so the interval is divided by it and goes from
  // 3 to 2.
  expect(after.map((value, i) => value / before[i])).toEqual([1.5, 1.5, expect.closeTo(1 / 1.5)]);
});
