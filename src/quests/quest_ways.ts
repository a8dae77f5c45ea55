import { GameDefine } from '../data/game_define';
import type { ConditionType } from '../data/quest_condition_type';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBuildingPackage } from '../home/local_building_package';
import { VMBuilding } from '../home/vm_building';
import { sGUI } from '../ui/g_ui';
import { eMainTabType } from '../ui/main_screen';
import type { Quest } from './quest';

/** The screen for a quest: a page of the main view, and a dialog that opens there. */
interface Way {
  tab: eMainTabType;
  open?(quest: Quest): void;
}

const home: Way = { tab: eMainTabType.home };
const worldMap: Way = { tab: eMainTabType.worldMap };
const pulls: Way = { tab: eMainTabType.pullCard };
const nextBattle: Way = { ...worldMap, open: () => sGUI.openDialogUI(GameDefine.prefabBattleStart) };
const building: Way = { ...home, open: openBuilding };

/** The screens that a quest's button can open. A quest whose condition type is missing here has no such button. */
export const questWays: Partial<Record<ConditionType, Way>> = {
  passStage: nextBattle,
  unlockBuilding: building,
  upgradeBuilding: building,
  collectBuildingUpgradePointTimes: home,
  passStageTimes: nextBattle,
  upgradeBuildingTimes: home,
  pullCardTimes: pulls,
  useSkillTimes: worldMap,
  statPassStageTimes: nextBattle,
  statUpgradeBuildingTimes: home,
  statPullCardTimes: pulls,
  statUseSkillTimes: worldMap,
  statUnlockCardCount: pulls,
};

/**
 * Opens the dialog in which the building can be unlocked or upgraded. If its age isn't reached, opens the dialog for
 * the next age.
 */
function openBuilding(quest: Quest): void {
  const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
  const dialogs = sGViewModel.getModule(VMBuilding);
  const building = buildings.getBuilding(quest.getConditionParams()!.id)!;
  if (building.getBuildingAge() > buildings.getCurrentAge()) dialogs.openUpgradeAgeUI();
  else if (building.isUnlock()) dialogs.openUpgradeUI(building);
  else dialogs.openUnlockUI(building);
}
