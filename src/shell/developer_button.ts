import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { sClientConfig } from '../platform/client_config';

/** A button of the main view that is only visible in development mode. */
export abstract class DeveloperButton extends Component {
  clickButton!: Button;

  override onLoad(): void {
    const { devMode } = sClientConfig.config;
    this.clickButton.node.active = devMode;
    if (devMode) this.clickButton.node.on('click', this.clicked, this);
  }

  protected abstract clicked(): void;
}
