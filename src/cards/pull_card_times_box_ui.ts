/*
 * Shows how far the player is from the next box and lets them collect it once enough pulls are
 * made. The count comes from the card package's record and the goal from the constants, both read
 * afresh at each refresh. A refresh follows enabling, each pull event and a successful collection.
 */
import { sConstConfig } from '../data/const_config';
import { VMReward } from '../economy/vm_reward';
import { Component } from '../engine/component';
import type { Button, Label, ProgressBar } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { LocalCardPackage, sLocalCardEvent } from './local_card_package';

/** The box that the player can open after a number of pulls. */
export class PullCardTimesBoxUI extends Component {
  timesLabel!: Label;
  progressBar!: ProgressBar;
  collectButton!: Button;
  notFinishNodeArray: Node[] = [];
  finishNodeArray: Node[] = [];

  override onLoad(): void {
    this.collectButton.node.on('click', this.collect, this);
  }

  /**
   * Pulls made while the component was disabled sent it no event, so it must also refresh here.
   */
  override onEnable(): void {
    sGGame.on(sLocalCardEvent.pullCard, this.refresh, this);
    this.refresh();
  }

  /**
   * Undoes the subscription from `onEnable`; otherwise each new enabling would add another one.
   */
  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private refresh(): void {
    const { pullCardTimesForBox } = sGGame.localModel.getModule(LocalCardPackage).cardPlayerRecord;
    const full = sConstConfig.config.pullCardTimeForBox;
    // The count may exceed the goal, so the test is not for equality.
    const isFull = pullCardTimesForBox >= full;
    this.timesLabel.text = `${pullCardTimesForBox}/${full}`;
    this.progressBar.progress = pullCardTimesForBox / full;
    for (const node of this.finishNodeArray) node.active = isFull;
    for (const node of this.notFinishNodeArray) node.active = !isFull;
  }

  private collect(): void {
    const cards = sGGame.localModel.getModule(LocalCardPackage);
    // A truthy return value means that the box was refused, and the tip follows. On success the
    // callback shows the rewards and refreshes.
    const refusal = cards.collectPullCardTimesBox((_code, result) => {
      sGViewModel.getModule(VMReward).openRewardResult(result?.rewardList);
      this.refresh();
    });
    if (!refusal) return;
    // With a goal of 50 and a count of 38, the tip names 12 pulls.
    const missing = sConstConfig.config.pullCardTimeForBox - cards.cardPlayerRecord.pullCardTimesForBox;
    sGViewModel.getModule(VMUI).addMessageTip(i18n.t('tip.pullsUntilBox', { value: missing }));
  }
}
