import { Component } from '../engine/component';
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';
import { CardIconUI } from './card_icon_ui';
import { openCard } from './open_card';

/** Shows the card of the list's cell in the `CardIconUI` of the same node. */
export class CardLibraryIconUI extends Component {
  override onEnable(): void {
    this.getComponent(CardIconUI)!.init(this.getComponent(FastScrollViewCell)!.data, openCard);
  }

  override onDisable(): void {
    this.getComponent(CardIconUI)!.init();
  }
}
