/*
 * Switches between two buttons: one opens the offer of double collection, the other shows a clock
 * while it runs. `refresh` reads the remaining time from the model when the component is enabled
 * and then on a timer, so no event has to announce the start or the end. Both buttons stay hidden
 * until the required stage is reached.
 */
import { LocalStage } from '../campaign/local_stage';
import { sConstConfig } from '../data/const_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { LocalBuildingPackage } from './local_building_package';
import { VMBuilding } from './vm_building';

/**
 * Seconds between two refreshes. Well below one second, so that the countdown doesn't skip a
 * number at a normal frame rate.
 */
const interval = 0.3;

/** Opens the offer of double collection, or shows the remaining time while it runs. */
export class DoubleCollectButtonRoot extends Component {
  button!: Button;
  hasBuffTipButton!: Button;
  /** Shown while double collection runs. */
  hasBuffNode!: Node;
  remainTimeLabel!: Label;

  override onLoad(): void {
    this.button.node.on('click', this.openOffer, this);
    this.hasBuffTipButton.node.on('click', this.showRunningTip, this);
    this.schedule(this.refresh, interval);
  }

  override onEnable(): void {
    this.refresh();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  private refresh(): void {
    const { localModel } = sGGame;
    const remaining = localModel.getModule(LocalBuildingPackage).getDoubleCollectRemainTime();
    // Rounded down to whole seconds. With 400 milliseconds left, `seconds` is 0 but `remaining` is
    // still positive, so for this moment neither button is shown.
    const seconds = Math.floor(remaining / 1000);
    const isOpen = localModel
      .getModule(LocalStage)
      .isSystemIsOpened(sConstConfig.config.checkInPopUnlockStage);
    this.button.node.active = isOpen && remaining <= 0;
    this.hasBuffNode.active = isOpen && seconds > 0;
    this.remainTimeLabel.text = sGTime.toTimeSpanString(seconds);
  }

  private openOffer(): void {
    sGViewModel.getModule(VMBuilding).openDoubleCollectUI(undefined, this);
  }

  private showRunningTip(): void {
    sGViewModel.getModule(VMUI).addMessageTip(i18n.t('tips.doubleCollectInUsing'));
  }
}
