/*
 * Puts a player of a chosen age at the home base and opens the main screen, with the settings
 * taken from the query. The models are started first, and then the page writes building levels,
 * stages and currency into their modules. It returns the canvas before the interface opens, and
 * timers do the rest, so the main screen finds a finished player. A dialog, if one is asked for,
 * follows later.
 */
import { LocalStage } from '../../src/campaign/local_stage';
import { sCurrencyConfig } from '../../src/data/currency_config';
import { GameDefine } from '../../src/data/game_define';
import { LocalCurrency } from '../../src/economy/local_currency';
import { eReasonType } from '../../src/economy/reason_type';
import { node, use } from '../../src/engine/build';
import { sGGame } from '../../src/framework/g_game';
import { sGViewModel } from '../../src/framework/g_view_model';
import { LocalBuildingPackage } from '../../src/home/local_building_package';
import { OfflineRewardUI } from '../../src/home/offline_reward_ui';
import { VMBuilding } from '../../src/home/vm_building';
import { sGUI } from '../../src/ui/g_ui';
import { fullScreen } from '../../src/ui/kit';
import { Clock, startModels } from '../models';
import type { Page } from '../page';

/**
 * The home base, "home?age=3&grown=0.6":
 *
 *   age=3                       the player's age
 *   grown=0.6                   level of the buildings: 0 (lowest) to 1 (highest)
 *   open=5                      number of buildings that are unlocked, 9 by default
 *   points=5000                 the currency for upgrades
 *   stage=10                    last stage that the player has won
 *   blessed                     collecting pays double
 *   show=building_upgrade_pop   opens a dialog
 */
const home: Page = async (query) => {
  await startModels();

  const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
  const age = Number(query.get('age') ?? 1);
  const grown = Number(query.get('grown') ?? 0.5);
  const open = Number(query.get('open') ?? 9);
  // Each turn upgrades the buildings before the age goes up by one step. An age at or below the
  // current one skips the loop.
  while (buildings.getCurrentAge() < age) {
    buildings.testAllUpgrade();
    buildings.upgradeAge();
  }
  buildings.getAgeBuildings(age).forEach((building, i) => {
    // With a highest level of 10, grown=0.5 gives level 5, and grown=0 still gives 1, because 0 is
    // kept for locked buildings. The first building gets at least level 1 even with open=0.
    const level = i < open ? Math.max(1, Math.round(building.getMaxLevel() * grown)) : 0;
    building.record.level = i ? level : Math.max(1, level);
    // Buildings at even positions hold five times the value of getProduce(), so that collected and
    // empty buildings can be seen side by side.
    if (i % 2 === 0 && level) building.record.produceCache = building.getProduce() * 5;
  });

  // The main quest appears from stage 2 on, and double collecting and airdrops from stage 10 on.
  const stages = sGGame.localModel.getModule(LocalStage);
  const stage = Number(query.get('stage') ?? 0);
  if (stage) Object.assign(stages, { currentPassStageID: stage, currentBattleStageID: stage + 1 });
  if (query.has('blessed')) buildings.setDoubleCollectByAD();

  const purse = sGGame.localModel.getModule(LocalCurrency);
  purse.add(sCurrencyConfig.config.buildingUpgradePoint, Number(query.get('points') ?? 0), eReasonType.test);

  const show = query.get('show');
  const canvas = node('Canvas', { w: 720, h: 1280 }, fullScreen(), use(Clock));
  setTimeout(() => {
    sGUI.reset();
    sGUI.openStackUI(GameDefine.prefabMain);
    // The dialog waits another half second, so that it opens after the main screen.
    if (show) setTimeout(() => openDialog(show), 500);
  }, 100);
  return canvas;
};

function openDialog(name: string): void {
  const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
  const vm = sGViewModel.getModule(VMBuilding);
  const all = buildings.getAgeBuildings(buildings.getCurrentAge());
  if (name === 'building_upgrade_pop') vm.openUpgradeUI(all[0]);
  else if (name === 'building_unlock_pop') vm.openUnlockUI(all[1]);
  else if (name === 'come_back_gold_receive') {
    // The dialog takes its numbers in the callback, since its component does not exist before the
    // layout is made.
    sGUI.openDialogUI(`prefabs/ui/${name}`, (made) => made?.getComponent(OfflineRewardUI)?.init(90000, 3600));
  } else sGUI.openDialogUI(`prefabs/ui/${name}`);
}

export default home;
