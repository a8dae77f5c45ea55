/*
 * Connects a card slot to a cell of a scrolling list: the cell supplies the card and the selected
 * state, and subclasses decide what a tap does.
 */
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';
import { sFastScrollViewEvent } from '../ui/widgets/fast_scroll_view_event';
import { CardSlotUI } from './card_slot_ui';

/** A card in the list from which the player chooses the equipped cards. */
export abstract class CardEquipCellUI extends CardSlotUI {
  protected cell!: FastScrollViewCell;

  protected abstract click(): void;

  override onLoad(): void {
    this.cell = this.getComponent(FastScrollViewCell)!;
    this.selectButton!.node.on('click', this.click, this);
  }

  override onEnable(): void {
    this.card = this.cell.data;
    // The list holds the selection, so each cell listens to the list's node and reads its own flag
    // again.
    this.cell.fastScrollView.node.on(sFastScrollViewEvent.selectChanged, this.showSelected, this);
    super.onEnable();
    this.showSelected();
  }

  override onDisable(): void {
    super.onDisable();
    this.cell.fastScrollView.node.targetOff(this);
  }

  private showSelected(): void {
    this.selected = this.cell.cellData.selected;
  }
}
