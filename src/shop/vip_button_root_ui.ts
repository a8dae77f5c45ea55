/*
 * Connects a button to the VIP dialog, gives it a red dot and shows or hides it by what `VMVIP`
 * reports.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { RedDot } from '../ui/widgets/reddot';
import { VMVIP } from './vm_vip';

/** The button that opens the VIP dialog with the turntable. */
export class VIPButtonRootUI extends Component {
  button!: Button;

  override onLoad(): void {
    this.button.node.on('click', () => sGUI.openDialogUI('prefabs/ui/vip_bottom'), this);
    const hasReddot = () => sGViewModel.getModule(VMVIP).hasVIPReddot();
    this.button.node.addComponent(RedDot).init(hasReddot, 'root/reddot');
    // Nothing here listens for a new stage or VIP level, so the visibility is polled and follows a
    // change within about a second.
    this.schedule(this.refresh, 1);
  }

  override onEnable(): void {
    this.refresh();
  }

  private refresh(): void {
    this.button.node.active = sGViewModel.getModule(VMVIP).canShowButton();
  }
}
