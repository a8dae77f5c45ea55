import { VMBattle } from '../battle/vm_battle';
import { sBuildingConfig } from '../data/building_config';
import { sStageConfig } from '../data/stage_config';
import { RewardList } from '../economy/reward_list';
import { getCount, getName } from '../economy/reward_look';
import { VMReward } from '../economy/vm_reward';
import { sGDecimal } from '../framework/g_decimal';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { isQuiet, isRevealing } from '../platform/quiet_moment';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { MainScreen } from '../ui/main_screen';
import { PromoteTipUI } from '../ui/promote_tip_ui';
import { LocalDailyQuest } from './local_daily_quest';
import { LocalQuest } from './local_quest';
import { LocalQuestAchievement } from './local_quest_achievement';
import { LocalQuestMain } from './local_quest_main';
import type { Quest } from './quest';
import { sQuestEvent, sQuestMainEvent } from './quest_event';
import { questWays } from './quest_ways';

/** Lower position of the message, because dialogs and battle results are in the middle of the screen. */
const belowDialog = -540;

/** Texts of quests, the screens that they open, and the message that the main quest is completed. */
export class VMQuest extends GModule {
  /** True while the main quest can be claimed. */
  private canCommitQuestMain = false;
  /** True until the message about it is shown. */
  private isTipPending = false;

  override start(): void {
    this.checkMainQuest();
    sGGame.on(sQuestEvent.conditionChanged, this.progressChanged, this);
    sGGame.on(sQuestMainEvent.completed, this.checkMainQuest, this);
  }

  override update(): void {
    if (!this.isTipPending || isRevealing()) return;
    this.isTipPending = false;
    if (this.canCommitQuestMain) this.showMainQuestTip();
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  getQuestName(quest?: Quest): string {
    return quest?.entry.name ? i18n.t(quest.entry.name) : '';
  }

  getQuestDesc(quest?: Quest): string {
    if (!quest) return '';
    const { conditionType } = quest.getConditionEntry()!;
    const requirement = quest.getCondtionRequirement();
    const building = sBuildingConfig.getEntry(quest.getConditionParams()?.id);
    const stage = conditionType === 'passStage' && sStageConfig.getEntry(requirement.toNumber());
    return i18n.t(quest.entry.desc ?? `quest.${conditionType}`, {
      value: sGDecimal.toHuman(requirement),
      ...(building ? { buildingName: i18n.t(building.name) } : {}),
      ...(stage ? { stageName: stage.name } : {}),
    });
  }

  /** Example: "钻石x50". */
  getQuestReward(quest?: Quest): string {
    if (quest?.entry.rewardDesc) return i18n.t(quest.entry.rewardDesc);
    const reward = RewardList.createFromString(quest?.entry.reward).getReward(0);
    if (!reward) return '';
    const count = reward.count > 1 ? getCount(reward.type, reward.count) : '';
    return getName(reward.type, reward.id) + count;
  }

  hasGoto(quest: Quest): boolean {
    return !!questWays[quest.getConditionEntry()!.conditionType];
  }

  /** Opens the screen for the quest. */
  goto(quest: Quest): void {
    const way = questWays[quest.getConditionEntry()!.conditionType];
    if (!way) return;
    sGViewModel.getModule(MainScreen).showTab(way.tab);
    way.open?.(quest);
  }

  /**
   * Claims the main quest. The callback runs after the reward was shown. It never runs if the quest can't be claimed, or if
   * another reward is being shown.
   */
  commitQuestMain(callback?: () => void): void {
    const { localModel } = sGGame;
    const main = localModel.getModule(LocalQuestMain);
    const quest = localModel.getModule(LocalQuest).getQuest(main.getQuestMainID());
    if (!main.commit()) sGViewModel.getModule(VMReward).openRewardResult(quest!.paid, callback);
  }

  /** Opens the dialog for a completed main quest, if no other dialog or guide is open. The quest bar doesn't use it. */
  tryCompleteQuestMain(): void {
    if (!isQuiet() || !sGGame.localModel.getModule(LocalQuestMain).isAnythingToDo()) return;
    sGUI.openDialogUI('prefabs/ui/quest_main_result');
  }

  canShowQuestButton(): boolean {
    return sGGame.localModel.getModule(LocalDailyQuest).isSystemOpen();
  }

  hasAnyQuestCanCommit(): boolean {
    const { localModel } = sGGame;
    return (
      localModel.getModule(LocalQuestAchievement).isAnyThingTodo() ||
      localModel.getModule(LocalDailyQuest).hasAnyThingTodo()
    );
  }

  private checkMainQuest(): void {
    this.canCommitQuestMain = sGGame.localModel.getModule(LocalQuestMain).isAnythingToDo();
  }

  private progressChanged(): void {
    if (this.canCommitQuestMain) return;
    this.checkMainQuest();
    this.isTipPending = this.canCommitQuestMain;
  }

  private showMainQuestTip(): void {
    // Tips are behind the guide. So the message doesn't cover what the guide character says after a victory.
    sGUI.openTipUI('prefabs/ui/important_tips', (node) => {
      const banner = node?.getComponent(PromoteTipUI);
      if (!node || !banner) return;
      const isOver = sGViewModel.getModule(VMBattle).battleManager?.hasBattleResult;
      banner.isBesideDialogs = isOver || sGUI.hasDialog();
      if (banner.isBesideDialogs) node.y = belowDialog;
      banner.init(i18n.t('promoteTips.labelQuestMainTips'));
    });
  }
}
