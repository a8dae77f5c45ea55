/*
 * Fills the four containers of the game with their modules, as a side effect of being imported.
 * The view-models come first, then the client, device and local models, and each class goes
 * through `addAll` to the `addModule` of its container. View-models are thus registered before the
 * local modules that they use; VMSfyy, for example, copes with this by looking up LocalSfyy at
 * each use instead of at its creation. A new module needs an import and a place in one of the
 * lists, and game_init.test.ts checks that place against `registerAfter`.
 */
import { LocalArena } from '../arena/local_arena';
import { LocalBattlePVP } from '../arena/local_battle_pvp';
import { LocalPVP } from '../arena/local_pvp';
import { ClientArena } from '../arena/ranking/client_arena';
import { LocalArenaRanking } from '../arena/ranking/local_arena_ranking';
import { ServerArenaRanking } from '../arena/ranking/server_arena_ranking';
import { VMArena } from '../arena/vm_arena';
import { LocalAttribute } from '../army/local_attribute';
import { LocalSkillPackage } from '../army/local_skill';
import { LocalSoldierPackage } from '../army/local_soldier';
import { VMAttribute } from '../army/vm_attribute';
import { VMSkill } from '../army/vm_skill';
import { LocalBattle } from '../battle/local_battle';
import { VMBattle } from '../battle/vm_battle';
import { LocalBattleFuben } from '../campaign/local_battle_fuben';
import { LocalBattleStage } from '../campaign/local_battle_stage';
import { LocalFuben } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { LocalCardPackage } from '../cards/local_card_package';
import { LocalEquipPackage } from '../cards/local_equip_package';
import { LocalSkinPackage } from '../cards/local_skin_package';
import { VMCard } from '../cards/vm_card';
import { LocalAction } from '../economy/local_action';
import { LocalBenefits } from '../economy/local_benefits';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import { VMBenefit } from '../economy/vm_benefit';
import { VMReward } from '../economy/vm_reward';
import { LocalBattleNian } from '../events/local_battle_nian';
import { LocalNian } from '../events/local_nian';
import { LocalQuestNian } from '../events/local_quest_nian';
import { VMNian } from '../events/vm_nian';
import { sGGame } from '../framework/g_game';
import type { GModel } from '../framework/g_model';
import type { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { LocalGuide } from '../guide/local_guide';
import { VMGameGuide } from '../guide/vm_game_guide';
import { VMGuide } from '../guide/vm_guide';
import { LocalBuildingPackage } from '../home/local_building_package';
import { LocalHomeManPackage } from '../home/local_home_man_package';
import { LocalTechPackage } from '../home/local_tech_package';
import { VMBuilding } from '../home/vm_building';
import { ClientLogin } from '../net/client_login';
import { ClientNetwork } from '../net/client_network';
import { ClientSync } from '../net/client_sync';
import { DeviceAuth } from '../net/device_auth';
import { LocalAuth } from '../net/local_auth';
import { LocalCloudStorage } from '../net/local_cloud_storage';
import { VMAuth } from '../net/vm_auth';
import { VMCloudStorage } from '../net/vm_cloud_storage';
import { VMLogin } from '../net/vm_login';
import { VMSaveWarning } from '../net/vm_save_warning';
import { LocalAd } from '../platform/local_ad';
import { LocalEncourage } from '../platform/local_encourage';
import { LocalReview } from '../platform/local_review';
import { VMAd } from '../platform/vm_ad';
import { VMEncourage } from '../platform/vm_encourage';
import { VMNotification } from '../platform/vm_notification';
import { VMReview } from '../platform/vm_review';
import { VMShare } from '../platform/vm_share';
import { LocalDailyQuest } from '../quests/local_daily_quest';
import { LocalQuest } from '../quests/local_quest';
import { LocalQuestAchievement } from '../quests/local_quest_achievement';
import { LocalQuestActivity } from '../quests/local_quest_activity';
import { LocalQuestEvent } from '../quests/local_quest_event';
import { LocalQuestMain } from '../quests/local_quest_main';
import { LocalQuestNhours } from '../quests/local_quest_nhours';
import { LocalQuestNhours2 } from '../quests/local_quest_nhours2';
import { LocalQuestStage } from '../quests/local_quest_stage';
import { LocalQuestStat } from '../quests/local_quest_stat';
import { LocalSfyy } from '../quests/local_sfyy';
import { VMQuest } from '../quests/vm_quest';
import { VMSfyy } from '../quests/vm_sfyy';
import { LocalCheckIn7Day } from '../shop/local_check_in_7day';
import { LocalCheckInDaily } from '../shop/local_check_in_daily';
import { LocalCheckinBeginner } from '../shop/local_checkin_beginner';
import { LocalRewardSlotMachine } from '../shop/local_reward_slot_machine';
import { LocalStore } from '../shop/local_store';
import { LocalVIP } from '../shop/local_vip';
import { VMCheckIn } from '../shop/vm_check_in';
import { VMCheckIn7Days } from '../shop/vm_check_in_7_days';
import { VMCheckInDaily } from '../shop/vm_check_in_daily';
import { VMSlotMachine } from '../shop/vm_slot_machine';
import { VMStore } from '../shop/vm_store';
import { VMVIP } from '../shop/vm_vip';
import { LocalBattlePata } from '../towers/pata/local_battle_pata';
import { LocalPata } from '../towers/pata/local_pata';
import { LocalQuestPataActivity } from '../towers/season/local_quest_pata_activity';
import { LocalBattleXbjq } from '../towers/xbjq/local_battle_xbjq';
import { LocalTalentPackage } from '../towers/xbjq/local_talent_package';
import { LocalXbjq } from '../towers/xbjq/local_xbjq';
import { VMXbjq } from '../towers/xbjq/vm_xbjq';
import { VMUI } from '../ui/vm_ui';
import { LocalConfig } from './local_config';
import { LocalDebug } from './local_debug';
import { LocalInfo } from './local_info';
import { VMAduio } from './vm_aduio';
import { VMChannel } from './vm_channel';
import { VMGame } from './vm_game';
import { VMGameRecorder } from './vm_game_recorder';
import { VMNewVersion } from './vm_new_version';
import { VMOtherWindow } from './vm_other_window';
import { VMSetting } from './vm_setting';

// Every operation reaches the modules of a container in the order of these lists. A module that needs others before it
// names them in `registerAfter`. Two rules concern all modules:
// - LocalInfo is the first of its list: its `load` may move the clock forward, and the others must see the new time.
// - VMLogin loads the saves: only the view-models after it find data in their `load`.

addAll(sGViewModel, [
  VMUI,
  VMAd,
  VMShare,
  VMEncourage,
  VMAuth,
  VMCloudStorage,
  VMSetting,
  VMGameGuide,
  VMGuide,
  VMLogin,
  VMSaveWarning,
  VMOtherWindow,
  VMNewVersion,
  VMGame,
  VMAduio,
  VMChannel,
  VMNotification,
  VMReview,
  VMReward,
  VMAttribute,
  VMSkill,
  VMBuilding,
  VMCard,
  VMBattle,
  VMQuest,
  VMBenefit,
  VMCheckIn,
  VMCheckIn7Days,
  VMCheckInDaily,
  VMStore,
  VMVIP,
  VMSlotMachine,
  VMArena,
  VMNian,
  VMXbjq,
  VMSfyy,
  VMGameRecorder,
]);

// The order between the lists matters as well as the order within them. The test sees all
// registrations as one sequence, so a module here may name view-models or earlier entries of this
// list in `registerAfter`, but no module of the device or local model, as those are registered
// later. ClientNetwork, for instance, can only name view-models.
addAll(sGGame.clientModel, [ClientNetwork, ClientLogin, ClientSync, ServerArenaRanking, ClientArena]);

// Has a single entry, so there is no order to keep within the list. Its place still counts:
// DeviceAuth comes after the view-models and client modules, and before every module of the local
// model.
addAll(sGGame.deviceModel, [DeviceAuth]);

// Registered last, so a module here may name modules of the other three containers in
// `registerAfter`, besides the entries above it. Insert a new module below LocalInfo, and below
// whatever it names. The position also decides when the module has its turn: LocalStage comes
// before LocalBattleStage, LocalFuben before LocalBattleFuben and LocalPata before
// LocalBattlePata, so in each pass over the container the progress module is reached before its
// battle module. Moving an entry changes that for every operation, not only for loading.
addAll(sGGame.localModel, [
  LocalInfo,
  LocalAuth,
  LocalCloudStorage,
  LocalCurrency,
  LocalAd,
  LocalEncourage,
  LocalConfig,
  LocalDebug,
  LocalAttribute,
  LocalReward,
  LocalAction,
  LocalBenefits,
  LocalSoldierPackage,
  LocalSkillPackage,
  LocalCardPackage,
  LocalSkinPackage,
  LocalEquipPackage,
  LocalTalentPackage,
  LocalHomeManPackage,
  LocalBuildingPackage,
  LocalTechPackage,
  LocalStage,
  LocalNian,
  LocalBattle,
  LocalBattleStage,
  LocalFuben,
  LocalBattleFuben,
  LocalPata,
  LocalBattlePata,
  LocalPVP,
  LocalArena,
  LocalArenaRanking,
  LocalBattlePVP,
  LocalBattleNian,
  LocalXbjq,
  LocalBattleXbjq,
  LocalQuestStat,
  LocalQuest,
  LocalQuestEvent,
  LocalQuestMain,
  LocalDailyQuest,
  LocalQuestStage,
  LocalQuestAchievement,
  LocalQuestActivity,
  LocalQuestNhours,
  LocalQuestNhours2,
  LocalQuestPataActivity,
  LocalQuestNian,
  LocalVIP,
  LocalRewardSlotMachine,
  LocalStore,
  LocalCheckinBeginner,
  LocalCheckIn7Day,
  LocalCheckInDaily,
  LocalReview,
  LocalSfyy,
  LocalGuide,
]);

/**
 * Must remain a function declaration: it is hoisted, which lets the calls above run before this
 * line is reached. As a `const` arrow function it would throw a ReferenceError at the first list.
 * The parameter type admits only classes whose constructor needs no arguments, so a module has to
 * get whatever it depends on in another way, such as a lookup through a container.
 */
function addAll(container: GModel, modules: (new () => GModule)[]): void {
  // Passes the class, not an instance; the container returns the module that belongs to it.
  // Nothing is caught here, so an error in one registration leaves the rest of this list and all
  // later lists unregistered, and makes the import itself fail.
  for (const module of modules) container.addModule(module);
}
