/*
 * Shows the points of today and of the round as texts and bars, and offers the sign-up and the
 * result page. The component keeps no state of its own: each activity event leads to a refresh
 * that reads the whole record from the model. The listeners exist only while the dialog is
 * enabled, so onEnable also has to draw once.
 */
import { sSfyyConfig } from '../data/sfyy_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { LocalSfyy } from './local_sfyy';
import { sSfyyEventType } from './quest_event';
import { VMSfyy } from './vm_sfyy';

const { maxPointPerday, pointCondition, resultUrl } = sSfyyConfig.config;

/** The dialog of the sign-up activity. It shows the player's points. */
export class SfyyMainUI extends Component {
  commitButton!: Button;
  commitLabel!: Label;
  /** Visible when the player has signed up in this round. */
  commitedNode!: Node;
  todayPointLabel!: Label;
  todayPointProgressBar!: ProgressBar;
  totalPointLabel!: Label;
  totalPointProgressBar!: ProgressBar;
  /** Opens the web page with the winners. */
  viewResultButton!: Button;

  override onLoad(): void {
    this.commitButton.node.on('click', () => sGViewModel.getModule(VMSfyy).openCommitUI(), this);
    this.viewResultButton.node.on('click', () => sThirdPlatformUtil.openURL(resultUrl), this);
  }

  override onEnable(): void {
    // Any event of the activity redraws everything, so an event added to sSfyyEventType is covered
    // without a change here.
    for (const event of Object.values(sSfyyEventType)) sGGame.on(event, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private refresh(): void {
    const model = sGGame.localModel.getModule(LocalSfyy);
    const { isCommited, todayPoint, totalPoint } = model.record;
    // The model decides whether signing up is possible. The label below depends only on
    // isCommited, so a disabled button can still show the sign-up text.
    this.commitButton.interactable = model.hasAnyThingTodo();
    this.commitLabel.text = i18n.t(isCommited ? 'sfyy.commitedButtonName' : 'sfyy.commitButtonName');
    this.commitedNode.active = isCommited;
    this.todayPointLabel.text = `${todayPoint}/${maxPointPerday}`;
    this.todayPointProgressBar.progress = todayPoint / maxPointPerday;
    this.totalPointLabel.text = `${totalPoint}/${pointCondition}`;
    // The bar takes a fraction: 100 of 500 points give 0.2.
    this.totalPointProgressBar.progress = totalPoint / pointCondition;
  }
}
