import { beforeEach, expect, test } from 'vitest';
import { BattlePlayer, useBattles } from '../../tests/support/battle_player';
import { LocalPVP } from '../arena/local_pvp';
import { LocalStage } from '../campaign/local_stage';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { sGGame } from '../framework/g_game';
import { enumBattleType, enumTeam } from './battle_type';
import { eBuySoldierCode } from './local_battle';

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
  battle.pass(10.05);
  expect(model.gold).toBe(110);
  battle.pass(1.95);
  expect(field.enemySoldierDic.size).toBe(1);
  battle.pass(0.4);
  expect(field.enemySoldierDic.size).toBe(2);
});

test('a soldier costs gold and time, and each kill pays', () => {
  const { model, field } = battle;
  expect([battle.buy(1001), model.gold, field.playerSoldierDic.size]).toEqual([0, 60, 1]);
  expect([battle.buy(1001), model.gold, field.playerSoldierDic.size]).toEqual([
    eBuySoldierCode.coolingDown,
    60,
    1,
  ]);
  battle.pass(5.1);
  expect([battle.buy(1001), battle.buy(1002)]).toEqual([0, eBuySoldierCode.notActive]);
  const before = model.gold;
  const [warrior] = field.getTeamSoldierArray(enumTeam.enemy);
  // Also in a frame that has stopped the battle.
  model.pause();
  warrior.unitHealth.hp = 0;
  battle.step();
  battle.step();
  expect(model.gold - before).toBe(48);
});

test('the fall of the enemy base wins the stage, which pays and opens the next one', () => {
  const points = () => localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.actionPoint);
  const before = points();
  let fallen = 0;
  const isWon = battle.playOut(({ field, model }) => {
    battle.buy(1001);
    if (field.enemyBuildingBase.unitHealth.isDead()) fallen ||= model.battlePassTime;
  });
  expect([isWon, before - points()]).toEqual([true, 5]);
  expect(localModel.getModule(LocalStage).getCurrentBattleStageID()).toBe(2);
  expect(fallen).toBeGreaterThan(20);
  expect(battle.field.passTime).toBeCloseTo(fallen, 0);
});

test('the same seed, frames and purchases give the same battle', () => {
  const course = (seed: number): string => {
    const player = new BattlePlayer(undefined, { seed });
    const places: number[] = [];
    player.playOut(({ field, buy }) => {
      buy.call(player, 1001);
      for (const { node, unitHealth } of field.playerSoldierDic.values()) places.push(node.y, unitHealth.hp);
    }, 30);
    return places.join();
  };
  const [first, again, other] = [3, 3, 4].map(course);
  expect(again).toBe(first);
  expect(other).not.toBe(first);
});

test('every way to fight can be entered, ended and entered again', () => {
  const { stage, fuben, pata, pvp, nian, xbjq } = enumBattleType;
  localModel.getModule(LocalPVP).readyBattle('阿木', 0, [1001, 0, 1002], [1, 1, 1]);
  const ended = [stage, fuben, pata, pvp, nian, xbjq].flatMap((mode) =>
    [1, 2].map((seed) => {
      const player = new BattlePlayer(mode, { seed });
      const isOver = player.playOut(() => player.buy(1001), 300) !== undefined;
      return [enumBattleType[mode], isOver];
    }),
  );
  expect(ended.filter(([, isOver]) => !isOver)).toEqual([]);
});
