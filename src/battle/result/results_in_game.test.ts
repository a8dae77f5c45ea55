/*
 * Plays two stages in a running game and checks what a victory pays and when a battle counts as
 * won. Both tests share one game, which `beforeAll` opens and takes past the intro, so the first
 * test has to end on the main page before the second can enter its stage. Battles are decided by
 * setting hit points to 0 instead of waiting for a fight.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { type Bench, openGame } from '../../../tests/support/bench';

let game: Bench;
let of: Awaited<ReturnType<typeof models>>;

/**
 * The imports are dynamic, so this file loads the game modules only when the function is called,
 * after `openGame` has finished.
 */
async function models() {
  const { sGGame } = await import('../../framework/g_game');
  const { sGViewModel } = await import('../../framework/g_view_model');
  const { LocalStage } = await import('../../campaign/local_stage');
  const { LocalCurrency } = await import('../../economy/local_currency');
  const { sCurrencyConfig } = await import('../../data/currency_config');
  const { LocalBattle } = await import('../local_battle');
  const { VMBattle } = await import('../vm_battle');
  const { localModel } = sGGame;
  const { cardUpgradePoint, pullCardPoint, actionPoint } = sCurrencyConfig.config;
  const currencies = localModel.getModule(LocalCurrency);
  return {
    stages: localModel.getModule(LocalStage),
    battle: localModel.getModule(LocalBattle),
    battles: sGViewModel.getModule(VMBattle),
    // The tests take these values apart by position, so the order matters: card points, diamonds,
    // action points.
    amounts: () => [cardUpgradePoint, pullCardPoint, actionPoint].map((each) => currencies.get(each)),
    setActionPoints: (points: number) => currencies.set(actionPoint, points),
  };
}

/** Enters the stage after the one passed last. */
async function fight(stage: number) {
  // For stage 6 this marks 5 as passed and 6 as current. The wait below ends only once the battle
  // time runs, so the tests find a battle in progress.
  of.stages.currentPassStageID = stage - 1;
  of.stages.currentBattleStageID = stage;
  of.battles.enterBattleStage();
  await game.until(() => of.battle.inBattle && of.battle.battlePassTime > 0);
}

/**
 * Looks up the manager on each call, so it follows from one battle to the next. It may be used
 * only during a battle.
 */
const field = () => of.battles.battleManager!;

beforeAll(async () => {
  game = await openGame();
  await game.tap('intro_animation/skip');
  await game.waitFor('building_bt1');
  of = await models();
});

test('a won stage shows what it pays, and pays three times for the offer', async () => {
  await fight(6);
  // Set after the stage was entered. The 25 expected below means that 5 points are taken between
  // here and the dialog.
  of.setActionPoints(30);
  const [cardPoints, diamonds] = of.amounts();
  field().enemyBuildingBase.unitHealth.hp = 0;
  await game.waitFor('settlement_win/button_get_double');
  expect(of.amounts()).toEqual([cardPoints + 50, diamonds + 20, 25]);
  expect(game.texts('settlement_win/cards')).toEqual(expect.arrayContaining(['x50', 'x20', '首次通关']));
  await game.tap('settlement_win/button_get_double');
  // The totals are compared with the start: 3 × 50 = 150 and 3 × 20 = 60, so the offer adds 100
  // and 40 to what was already paid. No further action points are taken.
  expect(of.amounts()).toEqual([cardPoints + 150, diamonds + 60, 25]);
  expect(game.texts('settlement_win/cards')).toEqual(expect.arrayContaining(['x150', 'x60']));
  // The offer can be taken only once.
  expect(game.find('settlement_win/button_get_double')).toBeNull();
  await game.tap('settlement_win/button_determine');
  await game.waitFor('main');
});

test('the last waves wait until the player has chosen a bonus; their fall is the victory', async () => {
  await fight(10);
  // `goldBefore` is a spy on `resume`. The spy still runs the real method, so the battle goes on
  // as usual.
  const goldBefore = vi.spyOn(of.battle, 'resume');
  // In this stage the fall of the base doesn't end the battle: a warning and the choice of a bonus
  // follow.
  field().enemyBuildingBase.unitHealth.hp = 0;
  await game.waitFor('warning');
  const time = of.battle.battlePassTime;
  await game.waitFor('battle_buff');
  // Lets the game run for 3 s while the dialog is open. The battle time must not move in that
  // span.
  await game.run(3);
  expect(of.battle.battlePassTime).toBe(time);
  // Forgets earlier calls, so that the single call counted below comes from the tap on the bonus.
  goldBefore.mockClear();
  await game.tap('buff2/button_use');
  expect([of.battle.pauseBattle(), goldBefore.mock.calls.length]).toEqual([false, 1]);
  expect(of.battle.startBuffs.picked.map(({ entry }) => entry.id)).toEqual([2]);

  await game.until(() => field().enemySoldierDic.size > 0);
  // Collects ids over the whole fight, because the soldiers of different waves need not be on the
  // field at once.
  const seen = new Set<number>();
  // The condition does work too: each check notes the enemies on the field and then kills them,
  // until the battle is finished.
  await game.until(() => {
    for (const soldier of field().enemySoldierDic.values()) {
      seen.add(soldier.soldier.entry.id);
      soldier.unitHealth.hp = 0;
    }
    return of.battle.battleFinish;
  });
  // Both ids must have appeared, in whatever order, and others may have come as well.
  expect([...seen]).toEqual(expect.arrayContaining([2001, 2003]));
  expect(of.battle.doubleSpeedEnabled).toBe(true);
});
