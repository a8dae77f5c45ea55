/*
 * Connects a screen's buttons to the settings, the sweep dialog and the start of a stage, and
 * shows or hides them by the player's campaign progress. Every button and label is optional, so a
 * layout can supply just the settings button, as `battleHud` does. Texts and the settings button
 * are set on enabling; the sweep lock and the VIP button are checked again about once a second.
 */
import { LocalStage } from '../../campaign/local_stage';
import { sAudioConfig } from '../../data/audio_config';
import { sConstConfig } from '../../data/const_config';
import { sStageConfig } from '../../data/stage_config';
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components/button';
import type { Label } from '../../engine/components/label';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { VMVIP } from '../../shop/vm_vip';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';
import { i18n } from '../../ui/i18n';
import { RedDot } from '../../ui/widgets/reddot';
import { VMBattle } from '../vm_battle';
import { BattleBreak } from './battle_break';

/** The settings button is visible from this stage on. */
const settingsStage = 5;

/** Opens the settings during a battle. The battle screens have none of the other buttons and labels. */
export class MainUI extends Component {
  buttonSetting?: Button;
  stageLabel?: Label;
  lockSweepLabel?: Label;
  sweepButton?: Button;
  /** The lock on the sweep button. */
  lockSweepNode?: Node;
  vipButton?: Button;
  /**
   * Seconds since the last check. Starting at 1 makes the first update with a positive `dt` run
   * the check at once instead of a second later.
   */
  private passTimeDt1 = 1;

  override onLoad(): void {
    this.buttonSetting?.node.on('click', this.onClickButtonSetting, this);
    this.sweepButton?.node.on('click', this.onSweep, this);
    const vipReddot = () => sGViewModel.getModule(VMVIP).hasVIPReddot();
    this.vipButton?.node.addComponent(RedDot).init(vipReddot, 'root/reddot');
  }

  override onEnable(): void {
    const stages = sGGame.localModel.getModule(LocalStage);
    const stageID = stages.getCurrentBattleStageID();
    const unlockStage = sStageConfig.getEntry(sConstConfig.config.unlockSweep)!;
    if (this.stageLabel) this.stageLabel.text = sStageConfig.getEntry(stageID)?.name ?? '';
    if (this.lockSweepLabel) {
      this.lockSweepLabel.text = i18n.t('tip.unlockSweep', { value: unlockStage.name });
    }
    this.showSweepLock();
    // Decided only on enabling: hidden at stage 4, visible at stage 5.
    if (this.buttonSetting) this.buttonSetting.node.active = stageID >= settingsStage;
  }

  override update(dt: number): void {
    this.passTimeDt1 += dt;
    if (this.passTimeDt1 <= 1) return;
    this.passTimeDt1 = 0;
    this.showSweepLock();
    if (this.vipButton) this.vipButton.node.active = isOpen('checkInPopUnlockStage');
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  onBattle(): void {
    // The sound is played only if the stage was really entered.
    if (sGViewModel.getModule(VMBattle).enterBattleStage())
      sGAudio.playEffect(sAudioConfig.config.joinBattle);
  }

  onSweep(): void {
    sGViewModel.getModule(VMBattle).openSweepUI();
  }

  onClickButtonSetting(): void {
    // `BattleBreak` ties the pause to the dialog: the battle stops when the dialog is enabled and
    // resumes when it is disabled. If no dialog could be opened, nothing is paused.
    sGUI.openDialogUI('prefabs/ui/set_up2', (dialog) => dialog?.addComponent(new BattleBreak()), this);
  }

  private showSweepLock(): void {
    const locked = !isOpen('unlockSweep');
    if (this.lockSweepLabel) this.lockSweepLabel.node.active = locked;
    if (this.lockSweepNode) this.lockSweepNode.active = locked;
  }
}

function isOpen(gate: 'unlockSweep' | 'checkInPopUnlockStage'): boolean {
  return sGGame.localModel.getModule(LocalStage).isSystemIsOpened(sConstConfig.config[gate]);
}
