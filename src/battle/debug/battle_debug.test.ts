/*
 * Plays two battles through the developers' buttons, one in the campaign and one in the tower of a
 * single hero, by tapping nodes by their names. The modules are imported inside the tests, after
 * openNewGame has run. devMode is set before a battle is entered, because the buttons read it when
 * they are enabled.
 */
import { expect, test } from 'vitest';
import { openNewGame } from '../../../tests/support/bench';

test("the developers' buttons add soldiers and use skills for both sides, and win the battle", async () => {
  const game = await openNewGame();
  const { sClientConfig } = await import('../../platform/client_config');
  const { sGViewModel } = await import('../../framework/g_view_model');
  const { VMBattle } = await import('../vm_battle');
  sClientConfig.config.devMode = true;
  const battles = sGViewModel.getModule(VMBattle);
  battles.enterBattleStage();
  await game.until(() => battles.battleManager?.battleStep === 1);
  const field = battles.battleManager!;
  const { playerSoldierDic, enemySoldierDic, unitRoot, localBattle } = field;
  // Kept for comparison, since soldiers added from the panel must cost nothing.
  const { gold } = localBattle;

  await game.tap('button_debug');
  await game.tap('battle_debug/self/Skill1');
  await game.tap('battle_debug/enemy/Skill3');
  // Only one enemy was added with the panel, so the other one came without it.
  expect([playerSoldierDic.size, enemySoldierDic.size]).toEqual([1, 2]);
  expect([...enemySoldierDic.values()].at(-1)!.soldier.entry.id).toBe(1003);
  expect(localBattle.gold).toBe(gold);

  // An odd number of taps, so the panel ends up on the enemy's side.
  await game.tap('SwitchTeam');
  await game.tap('SwitchTeam');
  await game.tap('SwitchTeam');
  expect(game.texts('battle_debug')).toContain('敌方技能');
  await game.tap('battle_debug/skills/Skill8');
  expect(unitRoot.children.filter(({ name }) => name === 'skill')).toHaveLength(1);
  await game.run(1);
  expect(enemySoldierDic.size).toBe(5);
  // The fourth tap gives the skills back to the player's side.
  await game.tap('SwitchTeam');

  await game.tap('CloseButton');
  await game.tap('button_exit');
  expect(field.isVictory).toBe(true);
});

test("the hero's tower shows the developers' buttons only in development mode", async () => {
  const game = await openNewGame();
  const { sClientConfig } = await import('../../platform/client_config');
  const { sGViewModel } = await import('../../framework/g_view_model');
  const { VMBattle } = await import('../vm_battle');
  const battles = sGViewModel.getModule(VMBattle);
  const enter = async (devMode: boolean) => {
    sClientConfig.config.devMode = devMode;
    battles.enterBattleXbjq(() => {});
    await game.until(() => battles.battleManager?.battleStep === 1);
    return battles.battleManager!;
  };
  await enter(false);
  expect([game.find('battle_pt/button_debug'), game.find('battle_pt/button_exit')]).toEqual([null, null]);
  battles.exitBattleXbjq(false);
  // Without this wait, the next one could end at once on the old battle, whose step may still be
  // 1.
  await game.until(() => !battles.battleManager);

  const field = await enter(true);
  await game.tap('battle_pt/button_debug');
  await game.tap('battle_debug/CloseButton');
  await game.tap('battle_pt/button_exit');
  expect(field.isVictory).toBe(true);
});
