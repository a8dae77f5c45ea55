/*
 * Shows or hides the chest button according to LocalStage, when it is enabled and whenever the
 * stage of the current chest changes. A click opens the reward dialog for that stage.
 */
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGUI } from '../../ui/g_ui';
import { LocalStage, sLocalStageEvent } from '../local_stage';
import { TreasureChestPreviewUI } from './treasure_chest_preview_ui';

/** The button of the next chest. Visible while the chest can be taken. */
export class TreasureChestButtonUI extends Component {
  /**
   * Must not be the component's own node: hiding that would run onDisable and end the
   * subscription.
   */
  root!: Node;

  private get stages(): LocalStage {
    return sGGame.localModel.getModule(LocalStage);
  }

  override onEnable(): void {
    sGGame.on(sLocalStageEvent.currentTreasureChestStageIDChanged, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  refresh(): void {
    // The check returns 0 if the chest can be taken.
    this.root.active = this.stages.checkTakeTreasureChest() === 0;
  }

  onClick(): void {
    sGUI.openDialogUI('prefabs/ui/treasure_chest_reward', (node) =>
      node?.getComponent(TreasureChestPreviewUI)?.init(this.stages.getCurrentTreasureChestStageID()!),
    );
  }
}
