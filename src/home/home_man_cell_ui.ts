/*
 * Fills a cell from a guardian's record, taken from the scroll view's cell data or set earlier by
 * `reset`. Picture and texts come from the config when the cell is enabled. The marks depend on
 * the player's state, so they are set then and again on each `changeHomeMan` event until the cell
 * is disabled.
 */
import { sHomeManConfig } from '../data/home_man_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';
import { sLocalHomeManEvent } from './local_home_man_event';
import { LocalHomeManPackage, type LocalHomeManRecord } from './local_home_man_package';

/** One guardian in the list. */
export class HomeManCellUI extends Component {
  iconSprite!: Sprite;
  nameLabel!: Label;
  descLabel!: Label;
  attrDescLabel!: Label;
  useButton!: Button;
  usedNode!: Node;
  notCollectedNode!: Node;
  isNewTagNode!: Node;
  private record!: LocalHomeManRecord;

  reset(record: LocalHomeManRecord): void {
    this.record = record;
  }

  override onLoad(): void {
    // Reads `this.record` at the time of the tap, so this one listener stays right after the cell
    // gets another record.
    this.useButton.node.on('click', () => this.guardians.changeHomeManEntryID(this.record.cid), this);
  }

  override onEnable(): void {
    const cell = this.getComponent(FastScrollViewCell);
    // Must come before the config lookup, which already reads the record's `cid`.
    if (cell) this.reset(cell.data);
    const row = sHomeManConfig.getEntry(this.record.cid);
    if (!row) return;
    sGNode.setSprite(this.iconSprite, row.icon, this);
    this.nameLabel.text = i18n.t(row.name);
    this.descLabel.text = i18n.t(row.desc);
    this.attrDescLabel.text = i18n.t(row.attrDesc);
    sGGame.on(sLocalHomeManEvent.changeHomeMan, this.showMarks, this);
    this.showMarks();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private get guardians(): LocalHomeManPackage {
    return sGGame.localModel.getModule(LocalHomeManPackage);
  }

  private showMarks(): void {
    const { cid, active, isNew } = this.record;
    const isUsed = cid === this.guardians.homeManPlayerRecord.homeManEntryID;
    // An owned guardian shows either the button or the used mark: with entry ID 103, the cell of
    // 103 has the mark and other owned ones have the button.
    this.useButton.node.active = active && !isUsed;
    this.usedNode.active = isUsed;
    this.notCollectedNode.active = !active;
    this.isNewTagNode.active = isNew;
  }
}
