import { LocalBattleStage } from '../campaign/local_battle_stage';
import { sLocalCardEvent } from '../cards/local_card_event';
import { GameDefine } from '../data/game_define';
import type { Node } from '../engine/node';
import { screen } from '../engine/screen';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { VMGuide } from '../guide/vm_guide';
import { isInMain, isRevealing } from '../platform/quiet_moment';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { PromoteTipUI } from '../ui/promote_tip_ui';
import { BuildingUnlockUI } from './building_unlock_ui';
import { BuildingUpgradeUI } from './building_upgrade_ui';
import { DoubleCollectUI } from './double_collect_ui';
import type { LocalBuilding } from './local_building';
import { sLocalBuildingEvent } from './local_building_event';
import { LocalBuildingPackage } from './local_building_package';
import { OfflineRewardUI } from './offline_reward_ui';

/** Distance from the upper edge of the screen to the middle of the notice about the battle score. */
const noticeTop = 262;
/** The same distance while a dialog is open. The notice is above the dialog's title. */
const noticeTopAboveDialog = 56;

/** Opens the dialogs of the home base. Also shows offline earnings and a higher battle score, without a tap. */
export class VMBuilding extends GModule {
  private _offlineCollectedBuildingUpgradePoint = 0;
  private _offlineDuration = 0;
  /** False while the dialog with the offline earnings waits until it can open. */
  private _isAutoPopStarted = true;
  private lastBattleScore = 0;
  /** The score has changed without a notice. The next frame updates `lastBattleScore`. */
  private isLastScoreOutdated = false;
  private scoreNotice: Node | null = null;
  /** True while the notice about a higher score waits. */
  private hasScoreNews = false;

  override start(): void {
    this.lastBattleScore = this.getBattleScore();
    sGGame.on(sLocalBuildingEvent.collectOffline, this.onCollectOffline, this);
    for (const event of [
      sLocalBuildingEvent.upgrade,
      sLocalCardEvent.changeEquip,
      sLocalCardEvent.upgrade,
      sLocalCardEvent.pullCard,
    ]) {
      sGGame.on(event, () => this.onBattleScoreChange(this.getBattleScore()), this);
    }
    for (const event of [
      sLocalBuildingEvent.unlock,
      sLocalBuildingEvent.upgradeAge,
      sLocalCardEvent.unlockCard,
    ]) {
      sGGame.on(event, this.onSilentScoreChange, this);
    }
  }

  override stop(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  override update(): void {
    if (this.isLastScoreOutdated) {
      this.isLastScoreOutdated = false;
      this.lastBattleScore = this.getBattleScore();
    }
    // Not while cards are being revealed, because the score shows how good they are.
    if (this.hasScoreNews && !isRevealing()) this.showBattleScore();
    if (this._isAutoPopStarted || !this.isInMain() || sGUI.isLoading()) return;
    const amount = this._offlineCollectedBuildingUpgradePoint;
    if (amount > 0 && !this.canShow()) return;
    this._isAutoPopStarted = true;
    if (amount > 0) {
      sGUI.openDialogUI(GameDefine.prefabOffline, (node) =>
        node?.getComponent(OfflineRewardUI)?.init(amount, this._offlineDuration),
      );
    }
  }

  /** True if the building can be unlocked or upgraded now. */
  hasBuildingReddot(building: LocalBuilding): boolean {
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
    const { id } = building.entry;
    return buildings.checkUnlock(id) === 0 || buildings.checkUpgrade(id) === 0;
  }

  hasAnyBuildingReddot(): boolean {
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
    return buildings
      .getAgeBuildings(buildings.getCurrentAge())
      .some((building) => this.hasBuildingReddot(building));
  }

  openUnlockUI(building: LocalBuilding): void {
    sGUI.openDialogUI(GameDefine.prefabBuildingUnlock, (node) =>
      node?.getComponent(BuildingUnlockUI)?.init(building),
    );
  }

  openUpgradeUI(building: LocalBuilding): void {
    sGUI.openDialogUI(GameDefine.prefabBuildingUpgrade, (node) =>
      node?.getComponent(BuildingUpgradeUI)?.init(building),
    );
  }

  openUpgradeAgeUI(): void {
    sGUI.openDialogUI(GameDefine.prefabUpgradeAge);
  }

  /**
   * Calls `callback` when the dialog closes, or if it can't be opened, but not when the whole scene ends. `granted` is true
   * if double collection has started.
   */
  openDoubleCollectUI(callback?: (granted: boolean) => void, target?: object): void {
    sGUI.openDialogUI(
      GameDefine.prefabDoubleCollectUI,
      (node) => {
        const dialog = node?.getComponent(DoubleCollectUI);
        if (dialog) dialog.callback = callback;
        else callback?.(false);
      },
      target,
    );
  }

  /** True if no lesson runs and no dialog is open, so that a dialog may open without a tap. */
  canShow(): boolean {
    return !sGViewModel.getModule(VMGuide).isGuideOpened() && !sGUI.hasDialog();
  }

  isInMain(): boolean {
    return isInMain();
  }

  /** Shows a notice if the score has increased. */
  onBattleScoreChange(score = 0): void {
    if (score !== this.lastBattleScore) this.hasScoreNews = score > this.lastBattleScore;
    this.lastBattleScore = score;
  }

  /**
   * Delays the update of `lastBattleScore`, because a card pull first unlocks its cards and then compares the score
   * with the one before the pull.
   */
  private onSilentScoreChange(): void {
    this.isLastScoreOutdated = true;
  }

  private showBattleScore(): void {
    this.hasScoreNews = false;
    const text = i18n.t('promoteTips.labelZdlTips', { value: Math.floor(this.lastBattleScore) });
    // A held upgrade button changes the score ten times per second. So the existing notice gets the new text.
    if (this.scoreNotice?.isValid) {
      this.scoreNotice.getComponent(PromoteTipUI)?.init(text);
      return;
    }
    sGUI.openNoticeUI('prefabs/ui/promote_tips', (node) => {
      this.scoreNotice = node;
      const banner = node?.getComponent(PromoteTipUI);
      if (!node || !banner) return;
      banner.isBesideDialogs = sGUI.hasDialog();
      // Directly below the age's panel, where it covers no building.
      const top = banner.isBesideDialogs ? noticeTopAboveDialog : noticeTop;
      node.y = screen.visibleSize.height / 2 - screen.covered.top - top;
      banner.init(text);
    });
  }

  private getBattleScore(): number {
    return sGGame.localModel.getModule(LocalBattleStage).getBattleScore();
  }

  private onCollectOffline(amount: number, seconds: number): void {
    this._offlineCollectedBuildingUpgradePoint = amount;
    this._offlineDuration = seconds;
    this._isAutoPopStarted = false;
  }
}
