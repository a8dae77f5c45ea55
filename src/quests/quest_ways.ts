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

/** A kind of condition without a way is met by playing, wherever one is. */
export const questWays: Record<ConditionType, Way | undefined> = {
  invalid: undefined,
  passStage: nextBattle,
  unlockBuilding: building,
  upgradeBuilding: building,
  collectBuildingUpgradePointTimes: home,
  joinStage: undefined,
  passStageTimes: nextBattle,
  upgradeBuildingTimes: home,
  pullCardTimes: pulls,
  useSkillTimes: worldMap,
  rewardedVideoAdTimes: undefined,
  passFubenTimes: undefined,
  passPataTimes: undefined,
  statPlayOnlineSeconds: undefined,
  statPlaySecondsSinceFirstLogin: undefined,
  statTopStage: undefined,
  statPassStageTimes: nextBattle,
  statUpgradeBuildingTimes: home,
  statPullCardTimes: pulls,
  statUseSkillTimes: worldMap,
  statUnlockCardCount: pulls,
  statRewardedVideoAdTimes: undefined,
  statTopFuben0: undefined,
  statTopFuben1: undefined,
  statTopPata: undefined,
  statNianDamage: undefined,
  statTopPataActivity: undefined,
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
