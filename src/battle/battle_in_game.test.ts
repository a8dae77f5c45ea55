import { expect, test } from 'vitest';
import { openNewGame } from '../../tests/support/bench';

test('a new player wins the first battle by touches, and battles can be tried again and again', async () => {
  const { sGGame } = await import('../framework/g_game');
  const { sGViewModel } = await import('../framework/g_view_model');
  const { LocalBattle } = await import('./local_battle');
  const { VMBattle } = await import('./vm_battle');
  const { eBattleDefeatGotoType } = await import('./battle_result_ui');
  const { enumFubenType } = await import('../campaign/local_fuben');
  const { LocalStage } = await import('../campaign/local_stage');
  const { GameApp } = await import('../platform/owners');

  const game = await openNewGame();
  const battle = sGGame.localModel.getModule(LocalBattle);
  const isRunning = () => battle.inBattle && battle.battlePassTime > 0;
  await game.tap('toggle2');
  await game.tap('world_map/button_battle');
  // The cover shows where the way leads to.
  await game.waitFor('scene_loading/age1');
  await game.until(isRunning);
  expect(game.texts('gold_root')).toEqual(['100']);
  await game.tap('battle_soldier_icon1');
  expect(battle.gold).toBe(60);
  while (!battle.battleFinish) {
    game.frames(60);
    if (!battle.battleFinish && battle.checkBuySoldier(1001) === 0) await game.tap('battle_soldier_icon1');
    await game.run(0.1);
  }
  await game.tap('settlement_win/button_determine');
  await game.waitFor('world_map');
  const stages = sGGame.localModel.getModule(LocalStage);
  expect(stages.getCurrentBattleStageID()).toBe(2);

  const battles = sGViewModel.getModule(VMBattle);
  stages.currentPassStageID = 30;
  const ways: [enter: () => boolean, exit: (choice: number) => void][] = [
    [() => battles.enterBattleStage(), (choice) => battles.exitBattleStage(choice)],
    [() => battles.enterBattleFuben(enumFubenType.fuben1), (choice) => battles.exitBattleFuben(choice)],
    [() => battles.enterBattlePata(), (choice) => battles.exitBattlePata(choice)],
  ];
  for (const [enter, exit] of ways) {
    enter();
    for (let retry = 0; retry < 3; retry++) {
      await game.until(isRunning);
      exit(eBattleDefeatGotoType.retry);
      await game.until(() => !isRunning());
    }
    await game.until(isRunning);
    exit(eBattleDefeatGotoType.upgradeCard);
    await game.waitFor('card_bottom');
    expect(battle.inBattle).toBe(false);
  }

  // Another window's save comes while the battle is loading.
  battles.enterBattleStage();
  sGViewModel.getModule(GameApp).showNewSave('otherWindow');
  await game.run(3);
  expect([game.find('card_bottom')?.active, battles.isBusy]).toEqual([true, false]);
});

test('every way to fight is won and lost in the game, and leads back to the main view', async () => {
  const game = await openNewGame();
  const { director } = await import('../engine/director');
  const { sGGame } = await import('../framework/g_game');
  const { sGViewModel } = await import('../framework/g_view_model');
  const { BattleResultUI } = await import('./battle_result_ui');
  const { LocalBattle } = await import('./local_battle');
  const { VMBattle } = await import('./vm_battle');
  const { LocalNian } = await import('../events/local_nian');

  const battle = sGGame.localModel.getModule(LocalBattle);
  const battles = sGViewModel.getModule(VMBattle);
  sGGame.localModel.getModule(LocalNian).addTimes();
  const heard: boolean[] = [];
  const opponent = { name: '阿木', head: 101, id: [1001, 1002], level: [1, 1] };
  const ways: (() => void)[] = [
    () => battles.enterBattlePata(),
    () => battles.enterBattlePVP(opponent),
    () => battles.enterBattleNian(),
    () => battles.enterBattleXbjq((isVictory) => heard.push(isVictory)),
  ];
  for (const enter of ways) {
    for (const isVictory of [true, false]) {
      enter();
      await game.until(() => battle.inBattle && battle.battlePassTime > 1);
      battles.battleManager!.setBattleResult(isVictory);
      await game.until(() => !battle.inBattle || director.scene!.getComponentInChildren(BattleResultUI));
      if (battle.inBattle) battles.exitBattle(isVictory);
      await game.until(() => !battle.inBattle && game.find('main'));
      // The cover goes.
      await game.run(1);
    }
  }
  expect(heard).toEqual([true, false]);
});
