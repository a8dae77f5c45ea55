/*
 * Shows the state of one dungeon track and starts its battles and sweeps. LocalFuben holds the
 * progress and the remaining sweeps; refresh copies them to the nodes when the component is
 * enabled, after a sweep and at the daily reset. A sweep changes LocalFuben first, then its reward
 * is shown, and then the view is refreshed.
 */
import { VMBattle } from '../../battle/vm_battle';
import { sAudioConfig } from '../../data/audio_config';
import { sFubenConfig } from '../../data/fuben_config';
import { sStageConfig } from '../../data/stage_config';
import { VMReward } from '../../economy/vm_reward';
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components/button';
import type { Label } from '../../engine/components/label';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGLocalModelEvent } from '../../framework/g_local_model_event';
import { sGViewModel } from '../../framework/g_view_model';
import type { EncourageIconUI } from '../../platform/encourage_icon_ui';
import { EncourageOffer } from '../../platform/encourage_offer';
import { sGAudio } from '../../ui/g_audio';
import { i18n } from '../../ui/i18n';
import { enumFubenType, LocalFuben } from '../local_fuben';
import { LocalStage } from '../local_stage';

/** One track of the dungeons, with the buttons for the next level and for sweeping the last won one. */
export class FubenMainTypeUI extends Component {
  /**
   * Has to be set before the component is enabled, as refresh reads it.
   */
  fubenType = enumFubenType.fuben1;
  currentLabel!: Label;
  /** Shown until the track is unlocked. */
  lockNode!: Node;
  /** Shown if the stage that unlocks the level is passed. */
  challengeNode!: Node;
  challengeButton!: Button;
  challengeConditionLabel!: Label;
  passAllNode!: Node;
  /** Shown after the first victory, beside the button for the next level. */
  sweepRoot!: Node;
  sweepButton!: Button;
  /** Its parent also contains the caption. */
  sweepTimesLabel!: Label;
  emptySweepTimesNode!: Node;
  /** Shown if the next sweep needs a video. */
  encourageRoot!: Node;
  encourageIconUI!: EncourageIconUI;
  /**
   * Made without an entry; refreshSweep sets the one of the track before the offer is needed.
   */
  private readonly offer = new EncourageOffer();

  private get dungeons(): LocalFuben {
    return sGGame.localModel.getModule(LocalFuben);
  }

  override onLoad(): void {
    this.challengeButton.node.on('click', this.challenge, this);
    this.sweepButton.node.on('click', this.sweep, this);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    // The reset can come while the dialog is open, and the number of sweeps has to follow it.
    sGGame.on(sGLocalModelEvent.dailyClear, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private refresh(): void {
    const { dungeons, fubenType: track } = this;
    // Needs an entry for the current ID even when the track is finished, because the name is still
    // shown.
    const { name, condition } = sFubenConfig.getEntry(dungeons.getCurrentBattleFubenID(track))!;
    const isOpen = dungeons.isSystemIsOpened(track);
    const isFinished = dungeons.isFinished(track);
    // Separate from isOpen: a track can be open while its next level still waits for a stage.
    const canFight = sGGame.localModel.getModule(LocalStage).isSystemIsOpened(condition);
    this.currentLabel.text = i18n.t('fuben.name', { value: name });
    this.lockNode.active = !isOpen;
    this.challengeNode.active = canFight;
    this.challengeButton.node.active = !isFinished;
    this.challengeButton.interactable = canFight && !isFinished;
    this.challengeConditionLabel.node.active = !canFight;
    this.challengeConditionLabel.text = i18n.t('tips.stageUnlock', {
      value: sStageConfig.getEntry(condition)?.name ?? '',
    });
    this.passAllNode.active = isFinished;
    // An ID of 0 means that no level is won yet, so there is nothing to sweep.
    this.refreshSweep(isOpen && dungeons.getLastPassedFubenID(track) > 0);
  }

  private refreshSweep(isOffered: boolean): void {
    const free = this.dungeons.getFreeSweepTimes(this.fubenType);
    // One free sweep and three for videos show as 4.
    const times = free + this.dungeons.getADSweepTimes(this.fubenType);
    this.sweepTimesLabel.text = `${times}`;
    this.sweepTimesLabel.node.parent!.active = times > 0;
    this.emptySweepTimesNode.active = times === 0;
    this.sweepRoot.active = isOffered;
    this.sweepButton.interactable = times > 0;
    // The video icon appears only when the free sweeps are used up: 0 free and 3 for videos show
    // it, 1 free and 3 for videos don't.
    const needsVideo = isOffered && !free && times > 0;
    this.encourageRoot.active = needsVideo;
    if (!needsVideo) return;
    this.offer.entry = this.fubenType === enumFubenType.fuben1 ? 'fuben1Sweep' : 'fuben2Sweep';
    this.offer.refresh(this.encourageIconUI);
  }

  /** Uses a free sweep if there is one, otherwise one for a video. */
  private sweep(): void {
    const { dungeons, fubenType: track } = this;
    // freeSweep and adSweep return 0 on success and otherwise a code, so "not" means that the
    // sweep was done.
    if (!dungeons.freeSweep(track)) this.showReward();
    else if (!dungeons.checkADSweep(track)) {
      // The check above keeps the player from watching a video for nothing. adSweep is checked
      // once more, as things may have changed by the time the offer calls back.
      this.offer.run(() => {
        if (!dungeons.adSweep(track)) this.showReward();
      });
    }
  }

  private showReward(): void {
    // LocalFuben keeps the reward of the sweep in `paid`, so this must run right after a
    // successful one.
    sGViewModel.getModule(VMReward).openRewardResult(this.dungeons.paid);
    // After a video, the dialog may already be closed.
    if (this.node.isValid) this.refresh();
  }

  private challenge(): void {
    const isEntered = sGViewModel.getModule(VMBattle).enterBattleFuben(this.fubenType);
    if (isEntered) sGAudio.playEffect(sAudioConfig.config.joinBattle);
  }
}
