/*
 * Keeps the air drop button in step with `LocalTechPackage`, which holds the actual state. Events
 * refresh the button when a drop is collected or disappears, `update` notices a new one, and a
 * timer rewrites the remaining time. A click opens the dialog.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { sLocalTechEvent } from './local_tech_event';
import { LocalTechPackage } from './local_tech_package';

const interval = 0.3;

/** Shows the button of the air drop with the remaining time, until it is taken or expires. */
export class TechAirDropButtonRoot extends Component {
  button!: Button;
  remainTime!: Label;

  override onLoad(): void {
    this.button.node.on('click', this.open, this);
    this.schedule(this.showTime, interval);
  }

  override onEnable(): void {
    sGGame.on(sLocalTechEvent.collectAirDrop, this.refresh, this);
    sGGame.on(sLocalTechEvent.airDropDisapear, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  /**
   * Neither of the two events announces a new drop, so a hidden button checks for one in every
   * frame.
   */
  override update(): void {
    if (!this.button.node.active && this.airDrop.hasAirDrop()) this.refresh();
  }

  refresh(): void {
    // The button must not be on this component's own node, because an inactive node gets no
    // `update` and the next drop would go unnoticed.
    this.button.node.active = this.airDrop.hasAirDrop();
    if (this.button.node.active) this.showTime();
  }

  private get airDrop(): LocalTechPackage {
    return sGGame.localModel.getModule(LocalTechPackage);
  }

  private showTime(): void {
    // The timer may run just after the drop expires: a remaining time of -0.2 is shown as 0.
    this.remainTime.text = sGTime.toTimeSpanString(Math.max(this.airDrop.remainTimeOfAirDrop(), 0));
  }

  private open(): void {
    // Asks again, because the drop may have expired since the last refresh.
    if (this.airDrop.hasAirDrop()) sGUI.openDialogUI('prefabs/ui/airdrop_bottom_pop');
  }
}
