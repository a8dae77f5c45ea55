/*
 * Plays whole battles through BattlePlayer, which steps the field and the model frame by frame,
 * and compares the outcome with exact numbers. Most tests use the stage battle that is created
 * anew before each of them; others build their own for another mode, seed or frame time. Progress
 * is made by stepping or passing battle time, and hit points are often set by hand to reach a
 * situation quickly. Player data such as the current stage or the attributes lives in modules of
 * `localModel`, so it must be changed before the battle that should use it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type Pace, PaceWatch } from '../../balance/pace';
import { thumb } from '../../balance/thumb';
import { BattlePlayer } from '../../tests/support/battle_player';
import { useBattles } from '../../tests/support/models';
import { LocalPVP } from '../arena/local_pvp';
import { LocalAttribute } from '../army/local_attribute';
import { LocalStage } from '../campaign/local_stage';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { Label } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { LocalBuildingPackage } from '../home/local_building_package';
import { enumBattleType, enumTeam } from './battle_type';
import { eBuySoldierCode } from './local_battle';
import { enumSoldierAttackState } from './soldier/soldier_state';
import { eUnitHurtType } from './unit/unit_event';

const { localModel } = sGGame;

useBattles();
let battle: BattlePlayer;

beforeEach(() => {
  battle = new BattlePlayer();
});

test('stage 1 begins with one warrior against the player, and another one comes after twelve seconds', () => {
  const { field, model } = battle;
  const [warrior] = field.getTeamSoldierArray(enumTeam.enemy);
  expect({
    enemies: field.enemySoldierDic.size,
    kind: warrior.soldier.entry.id,
    hp: warrior.unitHealth.hp,
    attack: warrior.unitAttribute.attributeSystem.getValue('attack'),
    gold: model.gold,
    base: field.enemyBuildingBase.unitHealth.hp,
  }).toEqual({ enemies: 1, kind: 1001, hp: 180, attack: 30, gold: 100, base: 150 });
  // Ten seconds bring 10 gold. The extra 0.05 seconds keep the check clear of the exact moment of
  // payment.
  battle.pass(10.05);
  expect(model.gold).toBe(110);
  // Reaches 10.05 + 1.95 = 12 seconds, where the second warrior hasn't appeared yet; 0.4 seconds
  // later he has.
  battle.pass(1.95);
  expect(field.enemySoldierDic.size).toBe(1);
  battle.pass(0.4);
  expect(field.enemySoldierDic.size).toBe(2);
});

test('from stage 50 on both sides meet within eight seconds, and a player with one soldier and 100 gold often has to wait', () => {
  const [early, late] = [49, 50].map((stage): Pace => {
    // The stage is read when a battle is created, so it is set before the new BattlePlayer.
    localModel.getModule(LocalStage).currentBattleStageID = stage;
    battle = new BattlePlayer();
    const watch = new PaceWatch(thumb());
    while (battle.field.passTime < 12) {
      // The simulated player acts before each step, so his purchase already counts in that frame.
      watch.act(battle);
      battle.step();
    }
    return watch.pace;
  });
  expect(early.firstHit).toBeGreaterThan(8);
  expect(late.firstHit).toBeLessThan(8);
  expect(late.firstEnemy).toBeLessThan(5);
  // He buys after one and after seven seconds, and can't do anything for five seconds after each purchase.
  expect(late.idle).toBeCloseTo(10 / 16, 1);
  // With precision 0, the longest wait may differ from 5 seconds by less than half a second.
  expect(late.longestWait).toBeCloseTo(5, 0);
});

test('a soldier costs gold and has a cooldown, and each kill pays gold', () => {
  const { model, field } = battle;
  // The warrior costs 40: 100 - 40 leaves 60.
  expect([battle.buy(1001), model.gold, field.playerSoldierDic.size]).toEqual([0, 60, 1]);
  // A refused purchase takes no gold and adds no soldier, so both numbers stay as they were.
  expect([battle.buy(1001), model.gold, field.playerSoldierDic.size]).toEqual([
    eBuySoldierCode.coolingDown,
    60,
    1,
  ]);
  // Waits just past the cooldown of five seconds. The second kind is then refused for another
  // reason: it isn't active.
  battle.pass(5.1);
  expect([battle.buy(1001), battle.buy(1002)]).toEqual([0, eBuySoldierCode.notActive]);
  // Measured after the purchase, so that the difference contains only what follows.
  const before = model.gold;
  const [warrior] = field.getTeamSoldierArray(enumTeam.enemy);
  // A kill also counts in the frame in which the battle was paused.
  model.pause();
  warrior.unitHealth.hp = 0;
  battle.step();
  battle.step();
  // Gold doesn't grow over time during a pause, so the whole 48 comes from the kill.
  expect(model.gold - before).toBe(48);
});

test('a warrior kills another warrior with six attacks, and dies from the seventh attack that he takes', () => {
  const { field } = battle;
  battle.buy(1001);
  const own = field.getTeamSoldierArray(enumTeam.player)[0];
  const [foe] = field.getTeamSoldierArray(enumTeam.enemy);
  const healths: number[][] = [[], []];
  // The limit on steps ends the loop even if the two warriors never meet; the comparison below
  // then fails instead of hanging.
  for (let left = 1500; left > 0 && !own.unitHealth.isDead(); left--) {
    battle.step();
    [foe, own].forEach((soldier, index) => {
      const { hp } = soldier.unitHealth;
      // Records a value only when it changes, so each entry after the first stands for one hit.
      if (healths[index].at(-1) !== hp) healths[index].push(hp);
    });
  }
  // Each hit takes 30. 180 / 30 is exactly six hits, while 181 leaves 1 after six and needs a
  // seventh.
  expect(healths).toEqual([
    [180, 150, 120, 90, 60, 30, 0],
    [181, 151, 121, 91, 61, 31, 1, 0],
  ]);
});

test('soldiers meet and fight, also when each frame takes a second', () => {
  const slow = new BattlePlayer(enumBattleType.stage, { frameTime: 1 });
  slow.buy(1001);
  slow.pass(15);
  const [own, foe] = [enumTeam.player, enumTeam.enemy].map((team) => slow.field.getTeamSoldierArray(team)[0]);
  // The player's side comes from the left. With such long frames the soldiers could jump past each
  // other, and this order would then be reversed.
  expect(own.node.x).toBeLessThan(foe.node.x);
  expect(own.unitHealth.hp).toBeLessThan(own.unitHealth.maxHP);
});

test('destroying the enemy base wins the stage, costs action points and opens the next stage', () => {
  const points = () => localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.actionPoint);
  const before = points();
  let fallen = 0;
  const isWon = battle.playOut(({ field, model }) => {
    // Tried again and again during the battle; attempts during the cooldown or without enough gold
    // are simply refused.
    battle.buy(1001);
    // `||=` keeps the first time at which the base was seen destroyed, because later frames find a
    // value other than 0.
    if (field.enemyBuildingBase.unitHealth.isDead()) fallen ||= model.battlePassTime;
  });
  expect([isWon, before - points()]).toEqual([true, 5]);
  expect(localModel.getModule(LocalStage).getCurrentBattleStageID()).toBe(2);
  expect(fallen).toBeGreaterThan(20);
  // The battle's clock stops within about half a second of the fall, so the victory isn't delayed.
  expect(battle.field.passTime).toBeCloseTo(fallen, 0);
});

test('in a boss stage, the last waves start farther away when the base is destroyed, and must be beaten', () => {
  localModel.getModule(LocalStage).currentBattleStageID = 10;
  const player = new BattlePlayer();
  const { field, model } = player;
  const from = field.spawnPositionOfEnemy.x;
  player.pass(3);
  // Destroys the base directly, so the test doesn't depend on how long soldiers would need.
  field.enemyBuildingBase.unitHealth.hp = 0;
  player.step();
  expect([model.pauseBattle(), field.spawnPositionOfEnemy.x - from]).toEqual([true, 300]);
  // The battle stays paused until the player has chosen, so the test steps on to the choice and
  // answers it.
  while (!player.isChoosing) player.step();
  player.choose(1);
  player.pass(1);
  const enemies = field.getTeamSoldierArray(enumTeam.enemy);
  expect(enemies.map(({ soldier }) => soldier.entry.id)).toEqual([2005, 2001, 2003]);
  // The base is gone, but the last wave is alive, so the battle must go on.
  expect(player.isFinished).toBe(false);
  for (const { unitHealth } of enemies) unitHealth.hp = 0;
  expect(player.playOut(() => {}, 2)).toBe(true);
});

test("a skill's cooldown grows with each use, and a card shortens it", () => {
  const cooldowns = (uses: number): number[] => {
    const { model, field } = new BattlePlayer();
    // The skill is used over several minutes of battle time, and the base has to outlast the
    // enemies.
    field.playerBuildingBase.unitHealth.hp = 1e6;
    const skill = model.getSkillEquiped(0)!;
    return Array.from({ length: uses }, () => {
      const cooldown = model.getSkillCooldown(skill);
      // One update more than the cooldown has seconds: 21 for 20, so the skill is certainly ready.
      for (let i = 0; i < cooldown + 1; i++) model.update(1);
      model.useLocalSkill(skill);
      return cooldown;
    });
  };
  // Each cooldown is 1.5 times the one before, rounded down: 45 gives 67.5 and so 67, and 67 gives
  // 100.5 and so 100.
  expect(cooldowns(5)).toEqual([20, 30, 45, 67, 100]);
  const attributes = localModel.getModule(LocalAttribute);
  attributes.addPosValue('player', 0, 'card', 'battleCardIntervalSubPercent', 'add', 25);
  // The bonus divides: 20 / 1.25 = 16 and 30 / 1.25 = 24. Subtracting 25% would give 15.
  expect(cooldowns(2)).toEqual([16, 24]);
});

test('the bonus for skills shortens the running cooldown and all later ones, until the battle ends', () => {
  const { model } = battle;
  const skill = model.getSkillEquiped(0)!;
  const cooldowns = () => [model.getSkillCooldown(skill), model.getSkillCD(skill.entry)];
  // Sets the offered qualities by hand, so that the result of the choice is known.
  model.startBuffs.qualities = [3, 3, 5];
  for (let i = 0; i < 10; i++) model.update(1);
  expect(cooldowns()).toEqual([expect.closeTo(10), 20]);
  model.selectBattleStartBuff(2);
  // Both numbers shrink to three quarters: 10 becomes 7.5 and 20 becomes 15.
  expect(cooldowns()).toEqual([expect.closeTo(7.5), 15]);
  // Eight seconds are more than the 7.5 that are left, so the skill can be used next.
  for (let i = 0; i < 8; i++) model.update(1);
  model.useLocalSkill(skill);
  // The second cooldown would be 30. Three quarters of it are 22.5, which appears as 23.
  expect(cooldowns()).toEqual([23, 23]);
  expect(new BattlePlayer().model.getSkillCooldown(skill)).toBe(20);
});

test('while the battle is paused, its timers stop, but an attack that has started still hits', () => {
  const { field, model } = battle;
  battle.buy(1001);
  const [foe] = field.getTeamSoldierArray(enumTeam.enemy);
  const [own] = field.getTeamSoldierArray(enumTeam.player);
  // Puts the soldiers within reach of each other, which saves the walk.
  own.node.x = foe.node.x - 60;
  // The pause must begin after the attack has started but before it hits, so the test stops at the
  // first frame of the attack state.
  while (own.attackState !== enumSoldierAttackState.melee) battle.step();
  const clocks = () => [model.gold, model.battlePassTime, field.passTime, model.getSkillCooldown(skill)];
  const skill = model.getSkillEquiped(0)!;
  const before = clocks();
  const { hp } = foe.unitHealth;
  model.pause();
  battle.pass(15);
  // One hit of 30 lands in 15 seconds: the attack under way is finished, and no further one
  // begins.
  expect([clocks(), hp - foe.unitHealth.hp]).toEqual([before, 30]);
  model.resume();
  battle.pass(3);
  // Three seconds have passed; the margin of 0.1 allows for the length of a frame.
  expect(model.battlePassTime).toBeGreaterThan(before[1] + 2.9);
});

test('damage numbers have the colour of the side that was hit, and their count is limited', () => {
  const { field } = battle;
  const [foe] = field.getTeamSoldierArray(enumTeam.enemy);
  // Finished numbers may remain as children with opacity 0, so only visible ones are counted.
  const shown = () => field.numberRoot!.children.filter(({ opacity }) => opacity > 0);
  const strike = (times: number) => {
    // Refilled before each series, so that the warrior survives all hits.
    foe.unitHealth.hp = 1e6;
    for (let i = 0; i < times; i++) foe.unit.onHurt(null, 30, eUnitHurtType.normal);
  };
  strike(40);
  // Forty hits leave only 31 numbers visible.
  expect(shown().length).toBe(31);
  const label = shown()[0].getComponentInChildren(Label)!;
  expect([label.text, label.node.color]).toEqual(['-30', 0xff0000]);
  battle.pass(2);
  expect(shown()).toEqual([]);
  strike(1);
  // Shows that the limit applies to visible numbers: once the old ones have faded, a new hit is
  // shown again.
  expect(shown().length).toBe(1);
});

test('the same seed, frames and purchases give the same battle', () => {
  const course = (seed: number): string => {
    const player = new BattlePlayer(undefined, { seed });
    const places: number[] = [];
    player.playOut(({ field, buy }) => {
      // `buy` was taken out of its object by destructuring, so it needs the player as `this`.
      buy.call(player, 1001);
      // Positions and hit points of all own soldiers, frame after frame, so even a small
      // difference changes the joined text.
      for (const { node, unitHealth } of field.playerSoldierDic.values()) places.push(node.y, unitHealth.hp);
    }, 30);
    return places.join();
  };
  // `map` also passes the index, which `course` ignores.
  const [first, again, other] = [3, 3, 4].map(course);
  expect(again).toBe(first);
  expect(other).not.toBe(first);
});

test('figures move faster at double speed', () => {
  battle.buy(1001);
  battle.pass(2);
  const [own] = battle.field.getTeamSoldierArray(enumTeam.player);
  const speed = own.unitSpine.timeScale;
  battle.model.activeDoubleSpeed();
  localModel.getModule(LocalBuildingPackage).setDoubleCollectByAD();
  battle.model.battleTimeScale = 1.6;
  // Compared with the speed measured before, so the test holds whatever the figure's own speed is.
  expect(own.unitSpine.timeScale).toBe(1.6 * speed);
});

test('a player without soldiers loses when the lane is empty, but not before the last enemy has appeared', () => {
  // Replaces the getter, so the model behaves as if no soldier were equipped.
  vi.spyOn(battle.model, 'soldierArrayEquiped', 'get').mockReturnValue([]);
  const killEnemies = () => {
    for (const foe of battle.field.getTeamSoldierArray(enumTeam.enemy)) foe.unitHealth.hp = 0;
    // Gives the battle time to remove the dead and to check for its end.
    battle.pass(1.5);
  };
  battle.pass(5);
  killEnemies();
  // About 6.5 seconds have passed, and the second warrior comes only after twelve, so the empty
  // lane doesn't decide anything yet.
  expect(battle.isFinished).toBe(false);
  // Goes on to about 18.5 seconds, when the last enemy has appeared and can be killed as well.
  battle.pass(12);
  killEnemies();
  expect([battle.isFinished, battle.field.isVictory]).toEqual([true, false]);
  // Puts the real getter back, so that later tests see the equipped soldiers again.
  vi.restoreAllMocks();
});

test('a battle of every mode can be entered, ended and entered again', () => {
  const { stage, fuben, pata, pvp, nian, xbjq } = enumBattleType;
  // The arena needs an opponent before its battle can be created.
  battle.model.getMode(pvp).ready({ name: '阿木', head: 0, id: [1001, 0, 1002], level: [1, 1, 1] });
  const ended = [stage, fuben, pata, pvp, nian, xbjq].flatMap((mode) =>
    [1, 2].map((seed) => {
      const player = new BattlePlayer(mode, { seed });
      // `playOut` gives undefined when the battle hasn't ended within the limit. Victory and
      // defeat both count as an end here.
      const isOver = player.playOut(() => player.buy(1001), 300) !== undefined;
      return [enumBattleType[mode], isOver];
    }),
  );
  // Comparing the unfinished battles with an empty list makes a failure name the modes concerned.
  expect(ended.filter(([, isOver]) => !isOver)).toEqual([]);
});

test('an arena fight that neither side can win ends as a defeat', () => {
  const { pvp } = enumBattleType;
  // With 1e12 hit points the opponent can't be killed in the time available.
  const attr = [
    { array: Object.entries({ maxHP: 1e12, attackInterval: 1 }).map(([key, value]) => ({ key, value })) },
  ];
  localModel.getModule(LocalPVP).confirmSoldierArray([1001]);
  battle.model.getMode(pvp).ready({ name: '石头', head: 0, id: [2004], level: [1], attr });
  const player = new BattlePlayer(pvp);
  player.field.addSoldierByLevel(2006, enumTeam.player, 99, 0);
  const own = player.field.getTeamSoldierArray(enumTeam.player)[0];
  // Healing on each call keeps the player's soldier alive, so only the battle's own time limit can
  // end the fight.
  expect(player.playOut(() => own.unitHealth.onHeal(null, 1e9), 300)).toBe(false);
  expect(player.model.battlePassTime).toBeLessThan(200);
});
