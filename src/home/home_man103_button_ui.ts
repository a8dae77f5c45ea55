import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { sGUI } from '../ui/g_ui';

/** Button for the compensation. Always hidden, because its period is over. */
export class HomeMan103ButtonUI extends Component {
  button!: Button;

  override onLoad(): void {
    this.button.node.on('click', () => sGUI.openDialogUI('prefabs/ui/compensate_ui'), this);
    this.schedule(this.hide, 1);
  }

  override onEnable(): void {
    this.hide();
  }

  private hide(): void {
    this.button.node.active = false;
  }
}
