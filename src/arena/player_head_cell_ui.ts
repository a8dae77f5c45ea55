/*
 * Shows one guardian's portrait and handles a click on it. The guardian comes from the scroll view
 * cell on the same node, or from a direct call of `init`. The selection itself is kept in the
 * cell's data, and the frame update only mirrors it.
 */
import { sHomeManConfig } from '../data/home_man_config';
import { Component } from '../engine/component';
import type { Button, Sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { sGViewModel } from '../framework/g_view_model';
import type { LocalHomeManRecord } from '../home/local_home_man_package';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';

/** A guardian in the list of portraits. Grey until the player owns him. */
export class PlayerHeadCellUI extends Component {
  sprite!: Sprite;
  nodeSelected!: Node;
  clickButton!: Button;
  private guardian?: LocalHomeManRecord;
  private cell?: FastScrollViewCell | null;

  init(guardian: LocalHomeManRecord): void {
    this.guardian = guardian;
    const row = sHomeManConfig.getEntry(guardian.cid);
    // Without a config row the sprite keeps its earlier picture.
    if (row) sGNode.setSprite(this.sprite, row.icon, this);
    this.sprite.grey = !guardian.active;
    // Sets the selection mark at once instead of a frame later.
    this.update();
  }

  override onLoad(): void {
    this.cell = this.getComponent(FastScrollViewCell);
    this.clickButton.node.on('click', this.choose, this);
  }

  override onEnable(): void {
    // The cell's data wins over the guardian of an earlier `init`, so a cell that is enabled again
    // with other data shows the new guardian.
    const guardian = this.cell?.data ?? this.guardian;
    if (guardian) this.init(guardian);
  }

  /** Runs every frame, because selecting another cell deselects this one. */
  override update(): void {
    this.nodeSelected.active = !!this.cell?.cellData?.selected;
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  /**
   * Selects an owned guardian in the list. For one not yet owned it shows a hint with his name and
   * leaves the selection as it was.
   */
  private choose(): void {
    const { guardian, cell } = this;
    if (!guardian) return;
    if (guardian.active) {
      cell?.fastScrollView.select(cell.cellData);
      return;
    }
    const value = i18n.t(sHomeManConfig.getEntry(guardian.cid)?.name ?? '');
    sGViewModel.getModule(VMUI).addMessageTip(i18n.t('head.unlock', { value }));
  }
}
