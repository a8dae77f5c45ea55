import { Component } from '../engine/component';
import { sGGame } from '../framework/g_game';
import type { FastScrollView } from '../ui/widgets/fast_scroll_view';
import { LocalCardPackage } from './local_card_package';

/** The dialog with all cards that can be pulled at the player's age. */
export class CardLibraryUI extends Component {
  fastScrollView!: FastScrollView;

  override onEnable(): void {
    this.fastScrollView.clear(true);
    for (const card of sGGame.localModel.getModule(LocalCardPackage).getPullableCards()) {
      this.fastScrollView.pushCell(card);
    }
    this.fastScrollView.initPosition();
  }
}
