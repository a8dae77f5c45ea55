/*
 * Checks the tables of the campaign, and then progress, victory rewards, sweeps and chests through
 * the real modules. `pass` sets progress without a battle, and `gains` measures what each step
 * adds to the currencies, with production mocked to a fixed rate. A callback given to `restart`
 * edits the save before it is loaded again. The module references from `beforeEach` stay in use
 * after a restart.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import { LocalCardPackage } from '../cards/local_card_package';
import { sCurrencyConfig } from '../data/currency_config';
import { sSoldierConfig } from '../data/soldier_config';
import { sStageConfig } from '../data/stage_config';
import { stageRhythms } from '../data/stage_rhythms';
import { sStageSpawnerConfig } from '../data/stage_spawner_config';
import { stageWaves } from '../data/stage_waves';
import type { StageSpawnerRow } from '../data/wave_text';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import { ProductionOwner } from '../economy/owners';
import { sGGame } from '../framework/g_game';
import { LocalBattleStage } from './local_battle_stage';
import { LocalStage, sLocalStageEvent } from './local_stage';

const { localModel } = sGGame;
const { cardUpgradePoint, buildingUpgradePoint, pullCardPoint, actionPoint } = sCurrencyConfig.config;
useNewGames();
let stages: LocalStage;
let currencies: LocalCurrency;

beforeEach(() => {
  stages = localModel.getModule(LocalStage);
  currencies = localModel.getModule(LocalCurrency);
  // The home base produces 2 points per second.
  vi.spyOn(localModel.getModule(ProductionOwner), 'getTotalCollectPerSecond').mockReturnValue(2);
});

afterEach(() => {
  vi.restoreAllMocks();
});

/** Returns a function that returns how much each currency has changed since its last call. */
function gains(): () => number[] {
  // The expected arrays below rely on this order: card points, building points, pull card points,
  // action points.
  const read = () =>
    [cardUpgradePoint, buildingUpgradePoint, pullCardPoint, actionPoint].map((each) => currencies.get(each));
  let before = read();
  return () => {
    const now = read();
    const gained = now.map((value, i) => value - before[i]);
    before = now;
    return gained;
  };
}

/**
 * Moves both ids together, as a victory does, but pays nothing and spends no action points.
 */
const pass = (stage: number) => {
  stages.currentPassStageID = stage;
  stages.currentBattleStageID = stage + 1;
};

test('the campaign has 360 stages in eight ages, with chests, and from stage 86 on, score and base HP never fall', () => {
  const rows = Object.values(sStageConfig.config);
  expect([stages.maxStageID, rows.length, rows.every((row) => row.sortID === row.id)]).toEqual([
    360,
    360,
    true,
  ]);
  // Position 1 marks the start of an age, so the ages have 5, 30, five times 50, and finally 75
  // stages.
  expect(rows.filter((row) => row.agePosID === 1).map((row) => row.id)).toEqual([
    1, 6, 36, 86, 136, 186, 236, 286,
  ]);
  expect(
    rows
      .filter((row) => row.hasTreasureChest)
      .map((row) => row.id)
      .slice(0, 8),
  ).toEqual([10, 15, 20, 25, 30, 35, 40, 45]);
  const samples = [1, 5, 46, 50, 84].map((id) => {
    const { name, baseMaxHP, recommendBattleScore } = sStageConfig.config[id];
    return [name, baseMaxHP, recommendBattleScore];
  });
  expect(samples).toEqual([
    ['0-1', 150, 200],
    ['0-5', 150, 1000],
    ['2-11', 500, 4200],
    ['2-15', 500, 4700],
    ['2-49', 800, 8100],
  ]);
  // `rows` counts from 0: `slice(85)` starts at stage 86, and for `i` = 0 `rows[84 + i]` is stage
  // 85, the one before it.
  const falling = rows.slice(85).filter((row, i) => {
    const before = rows[84 + i];
    return row.recommendBattleScore < before.recommendBattleScore || row.baseMaxHP < before.baseMaxHP;
  });
  expect(falling).toEqual([]);
});

test('each stage has waves of existing soldiers, in the order of their time', () => {
  const faults = Object.keys(sStageConfig.config).filter((id) => {
    const waves = sStageSpawnerConfig.getEntry(Number(id)) ?? [];
    const times = waves.map(({ seconds }) => seconds);
    // A stage without waves also counts as a fault, because `times[0]` is then undefined. The
    // comparisons are negated so that NaN fails too, and -1 lets the first wave start at 0.
    return (
      times[0] !== 0 ||
      times.some((seconds, i) => !(seconds > (times[i - 1] ?? -1))) ||
      waves.some(
        ({ soldiers }) => !soldiers.length || !soldiers.every((kind) => sSoldierConfig.getEntry(kind)),
      ) ||
      waves.some(({ level, percent }) => !level.every((each) => each >= 1 && each <= 8) || !(percent[0] >= 0))
    );
  });
  expect(faults).toEqual([]);
  // The first stages have only a few soldiers, all of the first ages.
  const early = Array.from({ length: 49 }, (_, i) => sStageSpawnerConfig.getEntry(i + 1)!);
  const largest = (value: (wave: StageSpawnerRow) => number[]) => Math.max(...early.flat().flatMap(value));
  // `soldiers` is measured twice: first the number of entries in a wave, then the largest soldier
  // id.
  expect([
    Math.max(...early.map((waves) => waves.length)),
    largest(({ soldiers }) => [soldiers.length]),
    largest(({ soldiers }) => soldiers),
    largest(({ spawnerCount }) => spawnerCount),
    largest(({ percent }) => percent),
  ]).toEqual([7, 4, 3003, 2, 20]);
});

test('from stage 50 on, the rhythm changes with each stage, and 100 stages have at least ten rhythms', () => {
  // Index 0 is stage 50 and index 310 is stage 360. The name of the rhythm is the text before the
  // first colon.
  const rhythms = Array.from({ length: 311 }, (_, i) => stageWaves[50 + i][2].split(':')[0]);
  // Stage 50 has no predecessor in the list, so it is compared with undefined and can't count as a
  // repetition.
  expect(rhythms.filter((rhythm, i) => !(rhythm in stageRhythms) || rhythm === rhythms[i - 1])).toEqual([]);
  // Dropping the last 99 leaves 212 starting points, so each window is full: the last one covers
  // stages 261 to 360.
  const inHundreds = rhythms.slice(0, -99).map((_, i) => new Set(rhythms.slice(i, i + 100)).size);
  expect(Math.min(...inHundreds)).toBeGreaterThanOrEqual(10);
});

test('a feature opens when its stage is passed', () => {
  // Ids without a stage, here 0 and 999, count as open. Stage 1 is open before any victory, too.
  expect([1, 10, 0, 999].map((id) => stages.isSystemIsOpened(id))).toEqual([true, false, true, true]);
  pass(10);
  expect([10, 11].map((id) => stages.isSystemIsOpened(id))).toEqual([true, false]);
});

test('after the last stage, it stays the current stage', () => {
  const events: number[] = [];
  const listen = (id: number) => events.push(id);
  sGGame.on(sLocalStageEvent.currentStageChanged, listen);
  // The event carries the assigned 0, while the getters answer with stage 360, because there is no
  // stage 0.
  stages.currentPassStageID = 360;
  stages.currentBattleStageID = 0;
  expect([
    stages.getCurrentBattleStageID(),
    stages.currentBattleStageEntry.id,
    stages.isFinished(),
    events,
  ]).toEqual([360, 360, true, [0]]);
  // This listener was registered without a target, so it has to be removed with the same function.
  sGGame.off(sLocalStageEvent.currentStageChanged, listen);
});

test('a save with a stage after the last one opens at the last stage', () => {
  restart(({ stagePlayer }) =>
    Object.assign(stagePlayer, { currentPassStageID: 400, currentBattleStageID: 401 }),
  );
  // Both ids are lowered to the last stage, and features of earlier stages stay open.
  expect([stages.getCurrentPassStageID(), stages.getCurrentBattleStageID()]).toEqual([360, 360]);
  expect(stages.isSystemIsOpened(25)).toBe(true);
});

test('a victory pays the rewards of its stage, and from stage 6 on the player can triple them', () => {
  // Stage 5 is the last one of the first age and stage 6 starts the second, so two wins in a row
  // cover both sides of the rule.
  pass(4);
  const gained = gains();
  const battle = localModel.getModule(LocalBattleStage);
  const win = () => {
    battle.onVictory();
    return [gained(), stages.canCollectDoubleVictoryReward()];
  };
  // In the first age, a stage pays only its own reward.
  expect(win()).toEqual([[0, 10000, 100, -5], false]);
  // Without an offer the call must not pay anything.
  stages.collectDoubleVictoryReward();
  expect(gained()).toEqual([0, 0, 0, 0]);
  expect(win()).toEqual([[50, 360, 20, -5], true]);
  // A victory fills `extendRewardArray` as well, but taking its entries one by one adds nothing to
  // these currencies.
  for (const i of stages.extendRewardArray.keys()) stages.collectOneVictoryRandomReward(i);
  expect(gained()).toEqual([0, 0, 0, 0]);
  stages.collectDoubleVictoryReward();
  // The victory has already paid once, so tripling adds twice the amount: 50, 360 and 20 become
  // 100, 720 and 40 more. No action points are spent again.
  expect(gained()).toEqual([100, 720, 40, 0]);
});

test('a card that the player already has becomes fragments, and the offer triples them', () => {
  const { id } = Object.values(sStageConfig.config).find(({ firstReward }) =>
    /randomCard/.test(firstReward),
  )!;
  pass(id - 1);
  const cards = localModel.getModule(LocalCardPackage).getCardArray();
  // At level 1 the player has every card, so whichever one is drawn must become fragments.
  for (const card of cards) card.record.level = 1;
  const fragments = () => cards.reduce((sum, { record }) => sum + record.fragmentTotal, 0);
  localModel.getModule(LocalBattleStage).onVictory();
  const once = fragments();
  expect(once).toBeGreaterThan(0);
  stages.collectDoubleVictoryReward();
  expect(fragments()).toBe(3 * once);
});

test('a sweep pays the last passed stage and one of six cards, and later the other cards once', () => {
  pass(12);
  // Enough for exactly five sweeps at 5 points each. After `sweep(5)`, the next sweep is refused
  // with 2.
  currencies.set(actionPoint, 25);
  expect(stages.sweep()).toBe(1);
  // Has no effect before `activeSweep`, so the remaining time stays 0. Both calls are needed, in
  // this order, before a sweep is accepted.
  stages.effectSweep();
  expect(stages.getSweepRemainEffectiveTime()).toBe(0);
  stages.activeSweep();
  stages.effectSweep();
  const gained = gains();
  expect(stages.sweep(5)).toBe(0);
  expect(gained()).toEqual([250, 1800, 0, -25]);
  expect(stages.sweep()).toBe(2);

  const cards = stages.extendRewardArray;
  expect(cards.map(({ hasTaken }) => hasTaken)).toEqual(Array(6).fill(false));
  // The cards cover all five sweeps at once, so each count is a multiple of 5.
  expect(cards.every(({ count, mul }) => count % 5 === 0 && mul >= 1 && mul <= 3)).toBe(true);
  // The spy still pays. It starts after the sweep, so it counts only the payments for cards.
  const take = vi.spyOn(localModel.getModule(LocalReward), 'takeRewardList');
  stages.collectOneVictoryRandomReward(2);
  stages.collectOneVictoryRandomReward(2);
  // The second choice of the same card is ignored, and the paid count already includes the card's
  // multiplier.
  expect(take.mock.calls.map(([list]) => list.getReward(0)?.count)).toEqual([cards[2].count * cards[2].mul]);
  stages.collectAllVictoryReward();
  stages.collectAllVictoryReward();
  // One call paid the chosen card and one more paid the other five together. Repeating
  // `collectAllVictoryReward` adds none.
  expect(take).toHaveBeenCalledTimes(2);
  expect(cards.every(({ hasTaken }) => hasTaken)).toBe(true);
});

test('a sweep pays one card, even if a restart or another sweep comes before the choice', () => {
  pass(12);
  currencies.set(actionPoint, 50);
  stages.activeSweep();
  stages.effectSweep();
  const take = vi.spyOn(localModel.getModule(LocalReward), 'takeRewardList');

  // Another window takes the card that this one still shows.
  stages.sweep();
  restart(({ stagePlayer }) => delete stagePlayer.openSweep);
  // The cards are still in memory, but the save has no open sweep any more, so the choice pays
  // nothing.
  stages.collectOneVictoryRandomReward(0);
  expect([stages.reopenSweep(), take.mock.calls.length]).toEqual([false, 0]);

  stages.sweep();
  restart();
  stages.sweep();
  // One card of the earlier sweep has been paid without a choice, and the cards now shown are a
  // new draw with none taken.
  expect(take).toHaveBeenCalledTimes(1);
  expect(stages.extendRewardArray.some(({ hasTaken }) => hasTaken)).toBe(false);

  // Fragments of a card that doesn't exist.
  restart(({ stagePlayer }) => Object.assign(stagePlayer.openSweep.cards[0], { type: 5, id: 9999 }));
  // An unknown card id neither stops the sweep from opening again nor makes the choice or the next
  // sweep throw.
  expect(stages.reopenSweep()).toBe(true);
  stages.collectOneVictoryRandomReward(0);
  stages.sweep();
  // A saved sweep with five cards instead of six is not opened again.
  restart(({ stagePlayer }) => stagePlayer.openSweep.cards.pop());
  expect(stages.reopenSweep()).toBe(false);
});

test('the player takes the chests one after another when their stages are passed, also after a restart', () => {
  pass(9);
  // The check returns 2 while the stage of the chest isn't passed, 0 when the chest can be taken,
  // and 1 when no chest is left.
  expect([stages.getCurrentTreasureChestStageID(), stages.checkTakeTreasureChest()]).toEqual([10, 2]);
  expect(stages.takeTreasureChest()).toBeUndefined();
  pass(15);
  const gained = gains();
  // The chests of stages 10 and 15 are both due, but one call takes only the earlier one. The
  // other must survive the restart.
  expect(stages.takeTreasureChest()?.rewardList.length).toBe(2);
  expect(gained()).toEqual([0, 1800, 100, 0]);
  restart();
  expect([stages.getCurrentTreasureChestStageID(), stages.checkTakeTreasureChest()]).toEqual([15, 0]);
  stages.takeTreasureChest();
  expect([stages.getCurrentTreasureChestStageID(), stages.checkTakeTreasureChest()]).toEqual([20, 2]);
  // With the saved chest stage at the end of the campaign, no further chest follows.
  restart(({ stagePlayer }) => Object.assign(stagePlayer, { treasureChestStageID: 360 }));
  expect(stages.checkTakeTreasureChest()).toBe(1);
});
