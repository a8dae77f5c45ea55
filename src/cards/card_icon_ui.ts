import type { CardPicture } from '../economy/card_picture';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { sGGame } from '../framework/g_game';
import type { LocalCard } from './local_card';
import { sLocalCardEvent } from './local_card_event';

/** A card's icon. `init` sets the card and the callback for taps. */
export class CardIconUI extends Component {
  picture!: CardPicture;
  cardInfoButton!: Button;
  card?: LocalCard;
  private clicked?: (card: LocalCard) => void;

  /** Without a card, the icon still shows the last one. */
  init(card?: LocalCard, clicked?: (card: LocalCard) => void): void {
    this.card = card;
    this.clicked = clicked;
    if (this.enabledInHierarchy) this.refresh();
  }

  override onLoad(): void {
    this.cardInfoButton.node.on('click', () => this.card && this.clicked?.(this.card), this);
  }

  override onEnable(): void {
    sGGame.on(sLocalCardEvent.upgrade, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private refresh(): void {
    if (this.card) this.picture.show(this.card, { small: true, colorful: true });
  }
}
