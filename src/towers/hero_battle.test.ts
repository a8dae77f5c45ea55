import { expect, test } from 'vitest';
import { openNewGame } from '../../tests/support/bench';

test('the hero fights one battle at a time above his tower, which hears of each once and may begin the next', async () => {
  const { sGGame } = await import('../framework/g_game');
  const { sGViewModel } = await import('../framework/g_view_model');
  const { LocalBattle } = await import('../battle/local_battle');
  const { director } = await import('../engine/director');
  const { BattleManager } = await import('../battle/field/battle_manager');
  const { VMBattle } = await import('../battle/vm_battle');

  const game = await openNewGame();
  const battle = sGGame.localModel.getModule(LocalBattle);
  const battles = sGViewModel.getModule(VMBattle);
  const isRunning = () => battle.inBattle && battle.battlePassTime > 0;
  const opened = () => director.scene!.getComponentsInChildren(BattleManager).length;
  const heard: string[] = [];
  const enter = (name: string, then?: () => void) =>
    battles.enterBattleXbjq((isVictory) => {
      heard.push(`${name}: ${isVictory}`);
      then?.();
    });

  enter('first', () => enter('second'));
  enter('never');
  await game.until(isRunning);
  expect(opened()).toBe(1);
  battles.exitBattleXbjq(true);
  battles.exitBattleXbjq(true);
  await game.until(() => heard.length > 0);
  await game.until(isRunning);
  expect([opened(), heard]).toEqual([1, ['first: true']]);
  battles.exitBattleXbjq(false);
  await game.run(0.5);
  expect([battle.inBattle, opened(), heard]).toEqual([false, 0, ['first: true', 'second: false']]);
});
