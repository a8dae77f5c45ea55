/*
 * Keeps a card and a selection mark and shows them on the nodes that the layout assigned. Setting
 * `card` redraws only while the slot is enabled, and `onEnable` always redraws, so a card set
 * earlier appears then. While enabled, the slot also follows upgrade events.
 */
import type { CardPicture } from '../economy/card_picture';
import { Component } from '../engine/component';
import type { Button } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import type { CardFragments } from './card_fragments';
import type { LocalCard } from './local_card';
import { sLocalCardEvent } from './local_card_event';

/** A slot that shows a small card or is empty. */
export class CardSlotUI extends Component {
  picture!: CardPicture;
  fragments?: CardFragments;
  notEmptyCardRoot!: Node;
  emptyCardRoot?: Node;
  selectNode?: Node;
  selectButton?: Button;
  private shown?: LocalCard;
  private isSelected = false;

  get card(): LocalCard | undefined {
    return this.shown;
  }
  set card(card: LocalCard | undefined) {
    this.shown = card;
    if (this.enabledInHierarchy) this.refresh();
  }

  get selected(): boolean {
    return this.isSelected;
  }
  set selected(selected: boolean) {
    this.isSelected = selected;
    // An empty slot never shows the mark, but the wish is remembered.
    if (this.selectNode) this.selectNode.active = selected && !!this.shown;
  }

  override onEnable(): void {
    sGGame.on(sLocalCardEvent.upgrade, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  protected refresh(): void {
    const card = this.shown;
    this.notEmptyCardRoot.active = !!card;
    if (this.emptyCardRoot) this.emptyCardRoot.active = !card;
    // Runs the setter again, because the mark also depends on whether there is a card.
    this.selected = this.isSelected;
    if (!card) return;
    this.picture.show(card, { small: true });
    this.fragments?.show(card);
  }
}
