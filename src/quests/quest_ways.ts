import { GameDefine } from '../data/game_define';
import type { ConditionType } from '../data/quest_condition_type';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBuildingPackage } from '../home/local_building_package';
import { VMBuilding } from '../home/vm_building';
import { sGUI } from '../ui/g_ui';
import { eMainTabType } from '../ui/main_screen';
import type { Quest } from './quest';

/** Where a quest is done: a page of the main view, and what opens there. */
interface Way {
  tab: eMainTabType;
  open?(quest: Quest): void;
}

const home: Way = { tab: eMainTabType.home };
const worldMap: Way = { tab: eMainTabType.worldMap };
const pulls: Way = { tab: eMainTabType.pullCard };
const nextBattle: Way = { ...worldMap, open: () => sGUI.openDialogUI(GameDefine.prefabBattleStart) };
const building: Way = { ...home, open: openBuilding };

export const questWays: Partial<Record<ConditionType, Way>> = {
  passStage: nextBattle,
  passStageTimes: nextBattle,
  statPassStageTimes: nextBattle,
  useSkillTimes: worldMap,
  statUseSkillTimes: worldMap,
  unlockBuilding: building,
  upgradeBuilding: building,
  collectBuildingUpgradePointTimes: home,
  upgradeBuildingTimes: home,
  statUpgradeBuildingTimes: home,
  pullCardTimes: pulls,
  statPullCardTimes: pulls,
  statUnlockCardCount: pulls,
};

/** The dialog in which the building can rise; before its age has come, the way into the next age. */
function openBuilding(quest: Quest): void {
  const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
  const dialogs = sGViewModel.getModule(VMBuilding);
  const building = buildings.getBuilding(quest.getConditionParams()!.id)!;
  if (building.getBuildingAge() > buildings.getCurrentAge()) dialogs.openUpgradeAgeUI();
  else if (building.isUnlock()) dialogs.openUpgradeUI(building);
  else dialogs.openUnlockUI(building);
}
