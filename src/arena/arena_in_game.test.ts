/*
 * Plays the arena in a running game to check requests whose answers come late. Real fights come
 * first; then the two requests of `ClientArena` are replaced, so the test holds each callback and
 * answers when it likes. In between it changes the team, closes dialogs, switches pages or begins
 * another battle, and checks that the old answer no longer has an effect.
 */
import { expect, test, vi } from 'vitest';
import { openNewGame } from '../../tests/support/bench';
import { leaveCheckIn } from '../../tests/support/dialogs';

test('a second tap costs no second challenge, and an answer that comes too late costs none', async () => {
  const { sGGame } = await import('../framework/g_game');
  const { sGViewModel } = await import('../framework/g_view_model');
  const { LocalBattle } = await import('../battle/local_battle');
  const { VMBattle } = await import('../battle/vm_battle');
  const { LocalStage } = await import('../campaign/local_stage');
  const { enumBattleType } = await import('../battle/battle_type');
  const { ClientArena } = await import('./ranking/client_arena');
  const { LocalArena } = await import('./local_arena');
  const { LocalPVP } = await import('./local_pvp');
  const { VMArena } = await import('./vm_arena');
  const { Button } = await import('../engine/components');
  const { sGUI } = await import('../ui/g_ui');

  const game = await openNewGame();
  const battle = sGGame.localModel.getModule(LocalBattle);
  const arena = sGGame.localModel.getModule(LocalArena);
  const screens = sGViewModel.getModule(VMArena);
  sGGame.localModel.getModule(LocalStage).currentPassStageID = 30;
  sGGame.localModel.getModule(LocalPVP).confirmSoldierArray([1001]);
  arena.tryOpenSystem();
  // Climbs to the ranked division, where starting a challenge asks `ClientArena` for an opponent.
  while (!screens.hasArenaRank()) arena.challengeComplete(true);

  // Five challenges become 4 and then 3: two calls in a row must cost one challenge per fight, not
  // two.
  for (const left of [4, 3]) {
    screens.startChallenge();
    screens.startChallenge();
    await game.until(() => battle.inBattle && battle.battlePassTime > 0);
    expect(arena.getRemainChallengeTimes()).toBe(left);
    sGViewModel.getModule(VMBattle).exitBattlePVP();
    await game.until(() => !battle.inBattle);
  }

  const ask = vi.spyOn(sGGame.clientModel.getModule(ClientArena), 'requestStartChallenge');
  // The request now stays open. Its callback is the first argument of the last call, and the test
  // runs it later as the answer.
  ask.mockImplementation(() => {});
  screens.startChallenge();
  const teams = sGGame.localModel.getModule(LocalPVP);
  teams.confirmSoldierArray([]);
  // The answer is a success with rank 5, but the team was emptied meanwhile. No challenge may be
  // spent, and the battle must not stay busy.
  ask.mock.lastCall![0](0, 5);
  expect([arena.getRemainChallengeTimes(), sGViewModel.getModule(VMBattle).isBusy]).toEqual([3, false]);

  // The answer is ignored if the dialog has been closed.
  const fetch = vi.spyOn(sGGame.clientModel.getModule(ClientArena), 'requestFetchRank');
  fetch.mockImplementation(() => {});
  await game.until(() => !game.find('scene_loading'));
  screens.openArenaUI();
  await game.waitFor('arena_ui/close');
  const button = game.get('arena_ui/close').getComponent(Button)!;
  screens.openRankUI(button);
  // The `underway` sign waits a moment, so quick answers don't make it flash: it is absent after
  // 0.5 seconds and present after 1.5.
  await game.run(0.5);
  expect(button.node.find('underway')).toBeNull();
  await game.run(1);
  expect(button.node.find('underway')).toBeTruthy();
  fetch.mock.lastCall![0](0);
  await game.waitFor('arena_rank');
  expect(button.node.find('underway')).toBeNull();
  screens.openRankUI();
  sGUI.closeAllDialogUI();
  fetch.mock.lastCall![0](0);
  // Gives a wrongly opened ranking the time to appear before the test looks for it.
  await game.run(0.5);
  expect(game.find('arena_rank')).toBeNull();
  // Another page of the main view is the same view, but the answer is ignored there too.
  await leaveCheckIn(game);
  arena.setTopDivisionShown();
  await game.tap('main/toggle5');
  await game.waitFor('arena_home');
  screens.openRankUI();
  await game.tap('main/toggle1');
  fetch.mock.lastCall![0](0);
  await game.run(0.5);
  expect(game.find('arena_rank')).toBeNull();

  teams.confirmSoldierArray([1001]);
  screens.startChallenge();
  // A stage battle begins while the arena's request is open. The late answer must neither replace
  // that battle nor lower the count of 3.
  sGViewModel.getModule(VMBattle).enterBattleStage();
  await game.until(() => battle.inBattle);
  ask.mock.lastCall![0](0, 5);
  expect([arena.getRemainChallengeTimes(), battle.localBattleImpl.type]).toEqual([3, enumBattleType.stage]);
});
