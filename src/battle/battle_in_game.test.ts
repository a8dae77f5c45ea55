/*
 * Plays whole battles through the game's own screens and view models, on a game that `openNewGame`
 * starts afresh for each test. The first test fights by tapping, while the others force the
 * outcome with `setBattleResult`, so they depend on the flow around a battle and not on its
 * balance. Each step waits for a state, such as a running battle or the main view, before it acts,
 * because scenes load and close over several frames. Results are checked in the live model, on the
 * screen and in the stored save.
 */
import { expect, test } from 'vitest';
import { openNewGame } from '../../tests/support/bench';

test('a new player wins the first battle by tapping, and can play further battles', async () => {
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
  // `inBattle` alone isn't enough: the time must have advanced too, which proves that the battle
  // has really started.
  const isRunning = () => battle.inBattle && battle.battlePassTime > 0;
  await game.tap('toggle2');
  await game.tap('world_map/button_battle');
  // The loading screen shows the land of the battle.
  await game.waitFor('scene_loading/age1');
  await game.until(isRunning);
  expect(game.texts('gold_root')).toEqual(['100']);
  await game.tap('battle_soldier_icon1');
  // The first soldier costs 40, so 100 gold becomes 60.
  expect(battle.gold).toBe(60);
  while (!battle.battleFinish) {
    game.frames(60);
    // The 60 frames above may have ended the battle, so `battleFinish` is read again before the
    // tap. The tap follows only when the check returns 0.
    if (!battle.battleFinish && battle.checkBuySoldier(1001) === 0) await game.tap('battle_soldier_icon1');
    await game.run(0.1);
  }
  await game.tap('settlement_win/button_determine');
  await game.waitFor('world_map');
  const stages = sGGame.localModel.getModule(LocalStage);
  expect(stages.getCurrentBattleStageID()).toBe(2);

  const battles = sGViewModel.getModule(VMBattle);
  stages.currentPassStageID = 30;
  // The boolean from `enter` is ignored. A refused entry shows up as a wait for `isRunning` that
  // never ends.
  const ways: [enter: () => boolean, exit: (choice: number) => void][] = [
    [() => battles.enterBattleStage(), (choice) => battles.exitBattleStage(choice)],
    [() => battles.enterBattleFuben(enumFubenType.fuben1), (choice) => battles.exitBattleFuben(choice)],
    [() => battles.enterBattlePata(), (choice) => battles.exitBattlePata(choice)],
  ];
  for (const [enter, exit] of ways) {
    enter();
    // `enter` is called once per mode, so the three further battles must come from the retry
    // choice alone.
    for (let retry = 0; retry < 3; retry++) {
      await game.until(isRunning);
      exit(eBattleDefeatGotoType.retry);
      // Without this wait, the next check for a running battle could be satisfied by the one that
      // is just being left.
      await game.until(() => !isRunning());
    }
    await game.until(isRunning);
    exit(eBattleDefeatGotoType.upgradeCard);
    await game.waitFor('card_bottom');
    expect(battle.inBattle).toBe(false);
  }

  // A save from another window arrives while the battle is loading.
  battles.enterBattleStage();
  sGViewModel.getModule(GameApp).showNewSave('otherWindow');
  // Leaves enough time for a battle that is still waiting to start, so that a forgotten wait would
  // be noticed.
  await game.run(3);
  expect([game.find('card_bottom')?.active, battles.isBusy]).toEqual([true, false]);
});

test('battles in the towers, in the arena and against the beast can be won and lost, and lead back to the main view', async () => {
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
      // Accepts both endings: a mode that leaves the battle by itself, and one that shows the
      // result dialog and stays until `exitBattle`.
      await game.until(() => !battle.inBattle || director.scene!.getComponentInChildren(BattleResultUI));
      if (battle.inBattle) battles.exitBattle(isVictory);
      await game.until(() => !battle.inBattle && game.find('main'));
      // Waits until the loading screen has disappeared.
      await game.run(1);
    }
  }
  // Only the last mode reports to `heard`. One entry per battle, in the order of the inner loop,
  // shows that its callback ran exactly once each time.
  expect(heard).toEqual([true, false]);
});

test('a result is counted once, even if the page is hidden or closed before the result dialog opens', async () => {
  let game = await openNewGame();
  const { director } = await import('../engine/director');
  const { sGGame } = await import('../framework/g_game');
  const { sGViewModel } = await import('../framework/g_view_model');
  const { BattleResultUI } = await import('./battle_result_ui');
  const { LocalBattle } = await import('./local_battle');
  const { VMBattle } = await import('./vm_battle');
  const { enumFubenType } = await import('../campaign/local_fuben');
  const { LocalStage } = await import('../campaign/local_stage');

  const { localModel } = sGGame;
  const battle = localModel.getModule(LocalBattle);
  const battles = sGViewModel.getModule(VMBattle);
  const stages = localModel.getModule(LocalStage);
  stages.currentPassStageID = 30;
  // A victory in stage 31 raises the passed stage from 30 to 31, which `countVictories` turns into
  // 1.
  stages.currentBattleStageID = 31;
  const opponent = { name: '阿木', head: 101, id: [1001, 1002], level: [1, 1] };
  const ways = [
    () => battles.enterBattleStage(),
    () => battles.enterBattleFuben(enumFubenType.fuben1),
    () => battles.enterBattleFuben(enumFubenType.fuben2),
    () => battles.enterBattlePata(),
    () => battles.enterBattlePVP(opponent),
    () => battles.enterBattleNian(),
    () => battles.enterBattleXbjq(() => {}),
  ];
  /** Number of victories in each mode, read from the save. */
  const countVictories = () => {
    const { data } = JSON.parse(game.save.user_data_with_version_zelk_local);
    const save = localModel.database.fromString('v3', data)!;
    // Before the first victory an entry can be empty or 0. The `&&` below keeps that value instead
    // of producing -1000. A passed id of 1001 gives 1.
    const [fuben1, fuben2] = save.fubenPlayer.lastPassedFubenIDArray;
    // The order must match `ways`, because the loop picks its mode's count by index.
    return [
      save.stagePlayer.currentPassStageID - 30,
      fuben1 && fuben1 - 1000,
      fuben2 && fuben2 - 2000,
      save.pataPlayer.currentPassPataID,
      save.arenaPlayer.score / 100,
      save.nianPlayer.fuCount,
      save.xbjqPlayer.currentPassXbjqID,
    ];
  };
  const findDialog = () => director.scene!.getComponentInChildren(BattleResultUI);

  const kept: number[] = [];
  for (const [i, enter] of ways.entries()) {
    enter();
    await game.until(() => battle.inBattle && battle.battlePassTime > 1);
    battles.battleManager!.setBattleResult(true);
    // Stops between the result and its dialog, the moment at which a closed page could lose the
    // victory.
    await game.run(0.3);
    expect(findDialog()).toBeNull();
    game.host.show(false);
    // Read while the page is hidden, so the victory must already be in the save before the dialog
    // exists.
    kept.push(countVictories()[i]);
    game.host.show(true);
    await game.until(findDialog);
    // Hiding the page again with the dialog open, and then leaving, must not add a second victory.
    game.host.show(false);
    game.host.show(true);
    await game.run(2);
    battles.exitBattle(true);
    await game.until(() => !battle.inBattle && game.find('main'));
    await game.run(1);
  }
  const once = ways.map(() => 1);
  expect(kept).toEqual(once);
  expect(countVictories()).toEqual(once);
  // `countVictories` reads the variable `game`, so after this assignment it looks at the reopened
  // game's save. A result that is applied again at startup would give 2.
  game = await game.reopen();
  await game.waitFor('main');
  await game.run(2);
  expect(countVictories()).toEqual(once);
}, 60_000);
