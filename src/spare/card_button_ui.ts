/*
 * Opens the card dialog once the player's battle stage has reached the required one. The lock
 * picture and the tap both ask `isOpen`, so they follow the same rule. The lock is redrawn on
 * enable and when the current stage changes.
 */
import { LocalStage, sLocalStageEvent } from '../campaign/local_stage';
import { VMCard } from '../cards/vm_card';
import { sStageConfig } from '../data/stage_config';
import { Component } from '../engine/component';
import type { Button, Label } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { RedDot } from '../ui/widgets/reddot';

/** A button that opens the card pulls. Locked until the stage `openStageCondition`. */
export class CardButtonUI extends Component {
  lockNode?: Node;
  openStageConditionLabel?: Label;
  openButton?: Button;
  reddotRootArray: Node[] = [];
  openStageCondition = 1;

  override onLoad(): void {
    this.openButton?.node.on('click', this.open, this);
    for (const root of this.reddotRootArray) {
      // Each root gets its own red dot, and all of them ask the same question of `VMCard`.
      root.addComponent(RedDot).init(() => sGViewModel.getModule(VMCard).hasCardReddot(), 'reddot');
    }
  }

  override onEnable(): void {
    if (this.openStageConditionLabel) {
      this.openStageConditionLabel.text = sStageConfig.getEntry(this.openStageCondition)?.name ?? '';
    }
    sGGame.on(sLocalStageEvent.currentStageChanged, this.showLock, this);
    this.showLock();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  get isOpen(): boolean {
    // The required stage itself counts: with a condition of 5, stage 4 is locked and stage 5 is
    // open.
    return sGGame.localModel.getModule(LocalStage).getCurrentBattleStageID() >= this.openStageCondition;
  }

  private showLock(): void {
    if (this.lockNode) this.lockNode.active = !this.isOpen;
  }

  /**
   * The button still receives taps while locked, and such a tap does nothing.
   */
  private open(): void {
    if (this.isOpen) sGUI.openDialogUI('prefabs/ui/building_card_ui');
  }
}
