/*
 * Refreshes the developers' texts several times a second while the overlay is active. `onEnable`
 * decides from the configuration whether the overlay exists for the user at all, and the switch
 * then shows or hides only the texts. Nodes and labels must be assigned before the component
 * loads.
 */
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { sGTime } from '../framework/g_time';
import { sClientConfig } from '../platform/client_config';
import { sGRes } from '../ui/g_res';
import { sGUI } from '../ui/g_ui';

/** Seconds between two refreshes. */
const interval = 0.2;

/** Shows information for developers: draw calls, loaded assets, the top view and the game's time. */
export class ResDebugUI extends Component {
  rootNode!: Node;
  /** Shows and hides the texts. */
  switchButton!: Button;
  infoRoot!: Node;
  drawCallsLabel!: Label;
  resLabel!: Label;
  networkStateLabel!: Label;
  topUINameLabel!: Label;
  timeLabel!: Label;
  /**
   * Seconds since the last refresh.
   */
  private dtPer = 0;

  override onLoad(): void {
    this.switchButton.node.on(
      'click',
      () => {
        this.infoRoot.active = !this.infoRoot.active;
      },
      this,
    );
  }

  /**
   * Each time the component is enabled, the texts start hidden, even if they were open before.
   */
  override onEnable(): void {
    this.rootNode.active = sClientConfig.config.devMode;
    this.infoRoot.active = false;
  }

  /**
   * Gives the counts a value before the first interval is over.
   */
  override start(): void {
    this.refreshCounts();
    this.networkStateLabel.text = '';
  }

  /**
   * Keeps refreshing while the texts are hidden, so they are current when opened. The surplus time
   * is dropped: with frames of 0.15 seconds, a refresh comes at 0.3 and counting restarts at 0,
   * not 0.1.
   */
  override update(dt: number): void {
    if (!this.rootNode.active) return;
    this.dtPer += dt;
    if (this.dtPer <= interval) return;
    this.dtPer = 0;
    this.refreshCounts();
    this.networkStateLabel.text = '0';
    this.topUINameLabel.text = sGUI.getTopName();
    this.timeLabel.text = sGTime.format(sGTime.timestamp());
  }

  private refreshCounts(): void {
    this.drawCallsLabel.text = `draw ${director.drawCalls}`;
    this.resLabel.text = `res ${sGRes.assetCount}`;
  }
}
