/*
 * Plays two battles of the hero's tower in a new game, the second started from the callback of the
 * first. `results` records each callback, so its content shows which callbacks ran, in what order
 * and how often.
 */
import { expect, test } from 'vitest';
import { openNewGame } from '../../tests/support/bench';

test('only one battle runs in the tower at a time; its callback is called once and can start the next battle', async () => {
  const { sGGame } = await import('../framework/g_game');
  const { sGViewModel } = await import('../framework/g_view_model');
  const { LocalBattle } = await import('../battle/local_battle');
  const { director } = await import('../engine/director');
  const { BattleManager } = await import('../battle/field/battle_manager');
  const { VMBattle } = await import('../battle/vm_battle');

  const game = await openNewGame();
  const battle = sGGame.localModel.getModule(LocalBattle);
  const battles = sGViewModel.getModule(VMBattle);
  // `inBattle` alone isn't enough: the battle's clock must have moved too.
  const isRunning = () => battle.inBattle && battle.battlePassTime > 0;
  const countFields = () => director.scene!.getComponentsInChildren(BattleManager).length;
  const results: string[] = [];
  const enter = (name: string, then?: () => void) =>
    battles.enterBattleXbjq((isVictory) => {
      results.push(`${name}: ${isVictory}`);
      then?.();
    });

  enter('first', () => enter('second'));
  // Asked for while the first battle is being entered. Its name must not turn up in `results`.
  enter('never');
  await game.until(isRunning);
  expect(countFields()).toBe(1);
  battles.exitBattleXbjq(true);
  // The repeated exit must neither call back twice nor end the second battle.
  battles.exitBattleXbjq(true);
  await game.until(() => results.length > 0);
  await game.until(isRunning);
  expect([countFields(), results]).toEqual([1, ['first: true']]);
  battles.exitBattleXbjq(false);
  // Leaves time for the field to go away and for a surplus callback to show up.
  await game.run(0.5);
  expect([battle.inBattle, countFields(), results]).toEqual([false, 0, ['first: true', 'second: false']]);
});
