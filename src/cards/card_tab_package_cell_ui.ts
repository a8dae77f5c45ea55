/*
 * Shows one card in a recycled list cell and opens it on a tap. Enabling takes the card from the
 * cell's data, subscribes to card events, draws everything and registers the button under a guide
 * name. Disabling undoes the subscriptions and the registration, so the two must stay in step.
 */
import type { CardPicture } from '../economy/card_picture';
import { Component } from '../engine/component';
import type { Button } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';
import type { CardFragments } from './card_fragments';
import { type CardStateNodes, showCardState } from './card_state';
import type { LocalCard } from './local_card';
import { sLocalCardEvent } from './local_card_event';
import { openCard } from './open_card';

/** A card in the list of all cards. */
export class CardTabPackageCellUI extends Component {
  picture!: CardPicture;
  fragments!: CardFragments;
  stateNodes: CardStateNodes = {};
  cardInfoButton!: Button;
  equipedTagNode!: Node;
  card!: LocalCard;
  private guideName = '';

  override onLoad(): void {
    // The arrow function reads `card` at the time of the tap, so one listener is enough even when
    // a later enable assigns another card.
    this.cardInfoButton.node.on('click', () => openCard(this.card), this);
  }

  override onEnable(): void {
    const cell = this.getComponent(FastScrollViewCell)!;
    this.card = cell.data;
    sGGame.on(sLocalCardEvent.upgrade, this.refresh, this);
    sGGame.on(sLocalCardEvent.changeEquip, this.showEquiped, this);
    this.refresh();
    // The name is kept in a field because disabling must unregister exactly the name registered
    // here, even if the cell's index has changed by then.
    this.guideName = `${cell.defaultName}${cell.index}.${this.cardInfoButton.node.name}`;
    sGUI.registerNode(this.guideName, this.cardInfoButton.node);
  }

  override onDisable(): void {
    sGUI.unregisterNode(this.guideName, this.cardInfoButton.node);
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private refresh(): void {
    showCardState(this.stateNodes, this.card);
    this.picture.show(this.card, { small: true });
    this.fragments.show(this.card);
    this.showEquiped();
  }

  private showEquiped(): void {
    this.equipedTagNode.active = this.card.isEquiped();
  }
}
