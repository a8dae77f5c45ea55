/*
 * Plays the main quest on the screen: its bar on the home page, its dialogs, the buttons that lead
 * to a goal, and the rewards. The first test follows one game from the first quest to a restart,
 * so each step needs the state that the earlier ones left. The other two jump ahead with calls to
 * the models. They import the modules after `openNewGame` and shadow the `localModel` above, to
 * work with the models of the game that they have just opened.
 */
import { expect, test } from 'vitest';
import { openNewGame } from '../../tests/support/bench';
import { takeRewards } from '../../tests/support/dialogs';
import { LocalStage } from '../campaign/local_stage';
import { sCurrencyConfig } from '../data/currency_config';
import { GameDefine } from '../data/game_define';
import { LocalCurrency } from '../economy/local_currency';
import { RewardList } from '../economy/reward_list';
import { VMReward } from '../economy/vm_reward';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBuildingPackage } from '../home/local_building_package';
import { sGUI } from '../ui/g_ui';
import { VMQuest } from './vm_quest';

const { localModel } = sGGame;
const { buildingUpgradePoint } = sCurrencyConfig.config;

test('the main quest shows the next goal, opens its screen and gives its reward, and continues after a restart', async () => {
  const game = await openNewGame();
  const stages = localModel.getModule(LocalStage);
  const buildings = localModel.getModule(LocalBuildingPackage);
  const points = () => localModel.getModule(LocalCurrency).get(buildingUpgradePoint);
  // Moves both values together, so that the stage to fight is the one after the last passed stage.
  const pass = (stage: number) => {
    stages.currentPassStageID = stage;
    stages.currentBattleStageID = stage + 1;
  };
  await game.run(1);
  // A new player has no bar yet. It appears with the passed stages.
  expect(game.find('node_quest_main')).toBeNull();
  pass(2);
  // Title, progress, reward and button, in the order in which the bar shows them.
  expect(game.texts('node_quest_main')).toEqual(['解锁采石洞', '0/1', '科技点x200', '立即前往']);
  await game.tap('node_quest_main/button_goto');
  await game.waitFor('building_unlock_pop');
  await game.run(0.5);
  await game.tap('building_unlock_pop/close');

  // No message covers the button of the dialog with a new card.
  const card = RewardList.createFromString('card/41/1').getReward(0)!;
  sGViewModel.getModule(VMReward).openPullCardRewardPage(card);
  await game.waitFor('button_determine');
  // Completes the quest while the card dialog is open. The message has to wait, and appears after
  // `takeRewards` has closed the dialog.
  buildings.testAllUpgrade();
  await game.run(0.2);
  expect(game.find('important_tips')).toBeNull();
  await takeRewards(game);
  expect(game.texts('important_tips')).toEqual(['主线任务达成！']);
  // A dialog that opens now isn't covered.
  await game.tap('button_set_up');
  await game.waitFor('set_up2');
  expect(game.find('important_tips')).toBeNull();
  await game.run(1);
  await game.tap('set_up2/close');
  // Long enough for an earlier message to be gone, so the next check can only find a new one.
  await game.run(4);
  // The goal was already met, so further upgrades must not announce it again.
  buildings.testAllUpgrade();
  await game.run(0.2);
  expect(game.find('important_tips')).toBeNull();
  const before = points();
  // The reward can also be claimed in a dialog, instead of in the bar.
  sGViewModel.getModule(VMQuest).tryCompleteQuestMain();
  await game.waitFor('quest_main_result');
  await game.run(0.5);
  expect(game.texts('quest_main_result')).toEqual(expect.arrayContaining(['解锁采石洞', '科技点x200']));
  await game.tap('quest_main_result/button_collect');
  // The points arrive with the tap, before the reward dialog is closed.
  expect(points()).toBe(before + 200);
  await game.waitFor('button_determine');
  await game.run(1);
  await game.tap('button_determine');
  // The progress begins at 2 of 3, because the stages passed before this quest count as well.
  const next = ['通关关卡0-3', '2/3', '科技点x300', '立即前往'];
  expect(game.texts('node_quest_main')).toEqual(next);
  await game.run(1);
  await game.tap('node_quest_main/button_goto');
  await game.waitFor('battle_zd_tips');
  expect(game.find('world_map')).not.toBeNull();
  await game.run(0.5);
  await game.tap('battle_zd_tips/close');

  // The same quest in its own dialog. It isn't complete, so `button_collect` leads to the battle
  // instead of paying, and the dialog closes.
  sGUI.openDialogUI(GameDefine.prefabQuestMainPop);
  await game.waitFor('main_task_bottom_pop');
  await game.run(0.5);
  expect(game.texts('main_task_bottom_pop')).toEqual(expect.arrayContaining(next));
  await game.tap('main_task_bottom_pop/button_collect');
  await game.waitFor('battle_zd_tips');
  expect(game.find('main_task_bottom_pop')).toBeNull();

  // Starts again from the save. Later checks must use `again`, which stands for the reopened game.
  const again = await game.reopen();
  await again.waitFor('node_quest_main');
  expect(again.texts('node_quest_main')).toEqual(next);
}, 60_000);

test('a quest for a building of the next age opens the dialog of that age', async () => {
  const game = await openNewGame();
  const { localModel } = (await import('../framework/g_game')).sGGame;
  const stages = localModel.getModule((await import('../campaign/local_stage')).LocalStage);
  const home = localModel.getModule((await import('../home/local_building_package')).LocalBuildingPackage);
  const main = localModel.getModule((await import('./local_quest_main')).LocalQuestMain);
  stages.currentPassStageID = 6;
  stages.currentBattleStageID = 7;
  home.testAllUpgrade();
  // `commit` returns 0 on success, so this claims one finished quest after another and stops at
  // the first that can't be claimed.
  while (!main.commit());
  // Makes sure that the loop stopped at the quest for the building of the next age, before its
  // button is tested.
  expect(main.getQuestMainID()).toBe(20009);
  await game.run(4);
  await game.tap('node_quest_main/button_goto');
  await game.waitFor('age_info_bottom');
}, 60_000);

test('if a quest gives a card that the player owns, the dialog shows the fragments that he gets instead', async () => {
  const game = await openNewGame();
  const { localModel } = (await import('../framework/g_game')).sGGame;
  const stages = localModel.getModule((await import('../campaign/local_stage')).LocalStage);
  const home = localModel.getModule((await import('../home/local_building_package')).LocalBuildingPackage);
  const cards = localModel.getModule((await import('../cards/local_card_package')).LocalCardPackage);
  const main = localModel.getModule((await import('./local_quest_main')).LocalQuestMain);
  stages.currentPassStageID = 5;
  stages.currentBattleStageID = 6;
  home.testAllUpgrade();
  // Claims quests until the card is the next reward, but doesn't claim that one. The loop needs
  // the quests before it to be complete, which the stage and the buildings above provide.
  while (main.getQuestMainReward() !== 'card/6/1') main.commit();
  // The player gets the card only now, so the waiting reward turns into a duplicate.
  cards.addCard(6);
  await game.run(4);
  await game.tap('node_quest_main/button_receive');
  await game.waitFor('sp_root/label_number', 10);
  const { cardToFragments } = cards.getCard(6)!.entry;
  expect(game.texts('sp_root')).toEqual(['招财猫碎片', `x${cardToFragments}`]);
  // Equal to the amount for one card, so the fragments were added exactly once and match the
  // number in the dialog.
  expect(cards.getCard(6)!.getFragment()).toBe(cardToFragments);
}, 60_000);
