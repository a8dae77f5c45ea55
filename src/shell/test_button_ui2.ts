/*
 * A developer button that grants the test resources when clicked and writes the game's clock, not
 * the device's, on its label at each update. Outside developer mode the label stays empty.
 */
import type { Label } from '../engine/components/label';
import { sGTime } from '../framework/g_time';
import { sClientConfig } from '../platform/client_config';
import { DeveloperButton } from './developer_button';
import { grantTestResources } from './test_resources';

/** Gives the player resources, and shows the game's time. */
export class TestButtonUI2 extends DeveloperButton {
  timeLabel!: Label;

  override update(): void {
    this.timeLabel.text = sClientConfig.config.devMode ? sGTime.format(sGTime.timestamp()) : '';
  }

  protected clicked(): void {
    grantTestResources();
  }
}
