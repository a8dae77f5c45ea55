/*
 * Runs the skills in whole battles and checks what they do to the soldiers on the field. Before
 * each test a new BattlePlayer is made and a listener starts to collect the damage results in
 * reports. A test then usually adds giants, sets skill attributes so that the numbers are easy to
 * tell apart, uses a skill, lets battle seconds pass and compares the collected damages. The
 * giants have so many hit points that they outlive most hits and can be examined afterwards.
 */
import { beforeEach, expect, test } from 'vitest';
import { BattlePlayer } from '../../../tests/support/battle_player';
import { useBattles } from '../../../tests/support/models';
import { LocalAttribute } from '../../army/local_attribute';
import { LocalSkillPackage } from '../../army/local_skill';
import { sGGame } from '../../framework/g_game';
import { sBattleManagerEvent } from '../battle_manager_event';
import { enumTeam } from '../battle_type';
import { sUnitHealthEvent, type UnitDamageResult } from '../unit/unit_event';
import { BattleSkill } from './battle_skill';

const { player, enemy } = enumTeam;

useBattles();
let battle: BattlePlayer;
let reports: UnitDamageResult[];

beforeEach(() => {
  battle = new BattlePlayer();
  reports = [];
  // The array is also the target under which the listener is registered, and the returned
  // function, which vitest runs after the test, removes the listener by it. Tests therefore empty
  // the list with length = 0: after assigning a new array, targetOff would no longer find the
  // listener.
  sGGame.on(sUnitHealthEvent.damageResult, (result) => reports.push(result), reports);
  return () => sGGame.targetOff(reports);
});

/** Adds an enemy with many hit points. */
function addGiant(x: number, soldierID = 1001) {
  const { field } = battle;
  field.addSoldierByLevel(soldierID, enemy, 1, 0);
  // Relies on the team's array being in order of arrival, so that the last entry is the soldier
  // just added.
  const giant = field.getTeamSoldierArray(enemy).at(-1)!;
  giant.node.x = x;
  // Both values are set, because some skills take a percentage of the hit points: 20 percent of
  // 100,000 gives a round 20,000.
  giant.unitHealth.maxHP = giant.unitHealth.hp = 100_000;
  return giant;
}

const setAttribute = (skill: number, attribute: string, value: number) =>
  sGGame.localModel.getModule(LocalAttribute).setPosValue('skill', skill, 'test', attribute, 'add', value);

/**
 * Keeps the order of the reports, so a test can check the number and order of the hits as well as
 * their size.
 */
const damagesOf = (unitID: number) =>
  reports.filter((each) => each.unitID === unitID).map(({ damage }) => damage);

test('stones fall, the first one on the enemy that has been there longest', () => {
  const [oldest] = battle.field.getTeamSoldierArray(enemy);
  // He has to survive the stone, and the first expectation then compares the whole list, so a
  // second hit within the first second would also fail the test.
  oldest.unitHealth.maxHP = oldest.unitHealth.hp = 100_000;
  setAttribute(1, 'attr1', 14);
  battle.field.skills.useSkillStone();
  battle.pass(1);
  expect(reports).toEqual([{ unitID: oldest.unit.unitID, damage: 400, hurtType: 1 }]);
  battle.pass(5);
  expect(battle.field.unitRoot.getChildByName('skill')).toBeNull();
});

test('earthquakes and tornadoes hit each enemy once for a part of its hit points, and only tornadoes hit flyers', () => {
  const { skills } = battle.field;
  // Soldier 1003 is the flyer here, the default 1001 the walker.
  const [walker, flyer] = [addGiant(100), addGiant(300, 1003)];
  setAttribute(2, 'attr2', 20);
  setAttribute(4, 'attr2', 30);
  // This is the splash of the boulders (skill 6), yet the tornado below uses it too: the walker
  // gets 30,000 and then 7, the flyer only the 30,000.
  setAttribute(6, 'attr3', 7);
  skills.useSkillEarthquake();
  battle.pass(3);
  expect([damagesOf(walker.unit.unitID), damagesOf(flyer.unit.unitID)]).toEqual([[20_000], []]);
  // Drops the earthquake's report, so that the next expectation sees the tornado alone.
  reports.length = 0;
  skills.useSkillTornado();
  battle.pass(3);
  // Like boulders, tornadoes do splash damage near the ground.
  expect([damagesOf(walker.unit.unitID), damagesOf(flyer.unit.unitID)]).toEqual([[30_000, 7], [30_000]]);
});

test('an earthquake hits its target even if another soldier has moved to the same place', () => {
  const crowd = Array.from({ length: 4 }, (_, i) => addGiant(100 + 15 * i));
  // Gives the giants 100,000 to 100,003 as their maximum. A hit for 100 percent then shows whose
  // hit points it was reckoned from, and a giant that was hit twice or left out is noticed as
  // well.
  for (const [i, { unitHealth }] of crowd.entries()) unitHealth.maxHP += i;
  setAttribute(2, 'attr1', 1);
  setAttribute(2, 'attr2', 100);
  battle.field.skills.useSkillEarthquake();
  battle.pass(3);
  expect(crowd.map(({ unit }) => damagesOf(unit.unitID))).toEqual([
    [100_000],
    [100_001],
    [100_002],
    [100_003],
  ]);
});

test('falling bullets explode on the ground, even with long frames', () => {
  const { field } = battle;
  const lows: number[] = [];
  // The method is taken off the object and loses its this, hence the apply with field below. The
  // wrapper needs no undoing, as the next test gets a new battle.
  const { createParticle } = field;
  field.createParticle = (...effect) => {
    lows.push(effect[2]);
    createParticle.apply(field, effect);
  };
  setAttribute(6, 'attr2', 5);
  field.skills.useSkillStonecastn();
  // At a moveSpeed of 1200 a bullet covers 360 in one frame of 0.3 seconds, so it could easily end
  // a frame far below the ground.
  for (let i = 0; i < 12; i++) battle.model.update(0.3);
  // The exact comparison demands that some effect appears on the ground and none below it. Without
  // any effect the minimum would be Infinity and the test would fail.
  expect(Math.min(...lows)).toBe(field.spawnPositionOfPlayer.y - 40);
});

test('beams report the height of their hit: that of the soldier or that of the ground', () => {
  const { field } = battle;
  const heights: number[] = [];
  const hear = (_skill: string, _x: number, y: number) => heights.push(y);
  // The function serves as its own target, so that targetOff can remove it by itself.
  sGGame.on(sBattleManagerEvent.skillStrike, hear, hear);
  field.skills.useSkillArrow();
  battle.pass(4);
  sGGame.targetOff(hear);
  const { y } = field.spawnPositionOfPlayer;
  expect(heights).toHaveLength(sGGame.localModel.getModule(LocalSkillPackage).getSkill(5)!.getAttr2());
  expect(Math.min(...heights)).toBe(y - 40);
  expect(Math.max(...heights)).toBeLessThanOrEqual(y + 30);
});

// The lists belong to the giants at 100, 150 and 500. With a splash of 7 the first one gets 50 and
// then 7 himself, his neighbour 50 away gets 7, and the one at 500 is out of reach.
test.each([
  ['no splash without the totem', 0, [[50], [], []]],
  ['the splash of the totem', 7, [[50, 7], [7], []]],
])('boulders have %s, and none when the battle ends', (_name, splash, expected) => {
  const giants = [addGiant(100), addGiant(150), addGiant(500)];
  // Index 0 is an enemy that was on the field before the giants. He loses his hit points and one
  // step passes before the skill starts, so that the boulder meets a giant.
  battle.field.getTeamSoldierArray(enemy)[0].unitHealth.hp = 0;
  battle.step();
  setAttribute(6, 'attr1', 50);
  setAttribute(6, 'attr3', splash);
  battle.field.skills.useSkillStonecastn();
  battle.pass(0.95);
  expect(giants.map(({ unit }) => damagesOf(unit.unitID))).toEqual(expected);
  reports.length = 0;
  // The list was emptied just before, so any report in it now would come from ending the battle.
  battle.field.node.destroy();
  expect(reports).toEqual([]);
});

// Each row holds the method, the number of the skill whose attributes it reads and the seconds to
// wait. The cannon and the tank share skill 7. Without as const the names would be plain strings
// and couldn't index field.skills.
test.each([
  ['useSkillTsunami', 3, 8.2],
  ['useSkillCannon', 7, 1],
  ['useSkillTank', 7, 8.2],
] as const)('%s hits every enemy once and pushes them to the end of the lane', (launch, skill, seconds) => {
  const { field } = battle;
  const giants = [addGiant(-300), addGiant(0), addGiant(400, 1003)];
  setAttribute(skill, 'attr1', 50);
  if (launch === 'useSkillCannon') setAttribute(skill, 'attr2', 100);
  field.skills[launch]();
  battle.pass(seconds);
  for (const { unit, node } of giants) {
    // Exactly one entry is allowed, although the skill pushes the giant along and so stays close
    // to him.
    expect(damagesOf(unit.unitID)).toEqual([50]);
    expect(node.x).toBeGreaterThan(400);
  }
  expect(field.unitRoot.getComponentsInChildren(BattleSkill)).toEqual([]);
});

test('the summoning skill calls soldiers of one kind with reduced strength, and the healing skill restores hit points', () => {
  const { field, model } = battle;
  // Half strength: 50 percent of 180 hit points makes the 90 expected below.
  setAttribute(8, 'attr3', 50);
  field.skills.useSkill(8);
  battle.pass(1);
  const called = field.getTeamSoldierArray(player);
  expect(called.map(({ soldier, unitHealth }) => [soldier.entry.id, unitHealth.hp])).toEqual(
    Array(3).fill([1001, 90]),
  );
  // The skill restores 30, and 10 + 30 stays below the maximum of 90, so the limit doesn't hide
  // the amount.
  called[0].unitHealth.hp = 10;
  field.skills.useSkillHealth();
  battle.pass(1);
  expect(called[0].unitHealth.hp).toBe(40);
  // The developers' panel can use skills for the enemy.
  model.debugEnemyOperate = true;
  const before = field.enemySoldierDic.size;
  field.skills.useSkill(8);
  battle.pass(1);
  model.debugEnemyOperate = false;
  expect(field.enemySoldierDic.size).toBe(before + 3);
});

test('the plane drops missiles along the whole lane', () => {
  const giant = addGiant(0);
  battle.field.skills.useSkillPlane();
  battle.pass(7);
  // Uses toContain because the number of missiles that hit the giant isn't fixed here.
  expect(damagesOf(giant.unit.unitID)).toContain(10_000);
  expect(battle.field.unitRoot.getComponentsInChildren(BattleSkill)).toEqual([]);
});
