/*
 * Labels a chest with the name of its stage and opens the preview for that stage on a click. Call
 * init first, since the click uses the ID stored there.
 */
import { sStageConfig } from '../../data/stage_config';
import { Component } from '../../engine/component';
import type { Label } from '../../engine/components/label';
import { sGUI } from '../../ui/g_ui';
import { TreasureChestPreviewUI } from './treasure_chest_preview_ui';

/** A chest on the map, at a stage that the player hasn't passed. */
export class TreasureChestIconUI extends Component {
  nameLabel!: Label;
  private stageID = 0;

  init(stageID: number): void {
    this.stageID = stageID;
    // A stage without an entry gets an empty label.
    this.nameLabel.text = sStageConfig.getEntry(stageID)?.name ?? '';
  }

  onClick(): void {
    sGUI.openDialogUI('prefabs/ui/treasure_chest_preview', (node) =>
      node?.getComponent(TreasureChestPreviewUI)?.init(this.stageID),
    );
  }
}
