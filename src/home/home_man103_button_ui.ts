import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { Ticker } from '../framework/ticker';
import { sGUI } from '../ui/g_ui';

/** Its time is over: the button stays hidden. */
export class HomeMan103ButtonUI extends Component {
  button!: Button;
  private readonly second = new Ticker(1, () => this.hide());

  override onLoad(): void {
    this.button.node.on('click', () => sGUI.openDialogUI('prefabs/ui/compensate_ui'), this);
  }

  override onEnable(): void {
    this.hide();
  }

  override update(dt: number): void {
    this.second.add(dt);
  }

  private hide(): void {
    this.button.node.active = false;
  }
}
