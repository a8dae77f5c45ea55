import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { sClientConfig } from '../platform/client_config';

/** Shows the close button of an offer some seconds after the offer. */
export class EncourageCloseButtonUI extends Component {
  buttonClose?: Button;

  /** Seconds waited so far. Never reset, so a second offer waits only for the remaining time. */
  private elapsed = 0;

  init(buttonClose: Button): void {
    this.buttonClose = buttonClose;
    if (this.node.activeInHierarchy) this.applyDelay();
  }

  override onEnable(): void {
    this.applyDelay();
  }

  override update(dt: number): void {
    if (!this.buttonClose || this.buttonClose.node.active) return;
    this.elapsed += dt;
    if (this.elapsed >= delay()) this.buttonClose.node.active = true;
  }

  private applyDelay(): void {
    if (this.buttonClose) this.buttonClose.node.active = delay() <= 0;
  }
}

const delay = () => sClientConfig.config.buttonCloseInEncourageUIDelayShowTime;
