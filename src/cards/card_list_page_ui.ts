import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Button, Label } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import type { FastScrollView } from '../ui/widgets/fast_scroll_view';
import type { LocalCard } from './local_card';
import { LocalCardPackage } from './local_card_package';

/** A list of cards, with buttons that filter it by type. */
export abstract class CardListPageUI extends Component {
  /** Each button has the children "normal" and "select". */
  filterButtons: Button[] = [];
  /** Shows how many of the listed cards the player owns, such as "12/52". */
  countLabel?: Label;
  fastScrollView!: FastScrollView;
  /** Index of the active filter button. -1 until the list is filled. */
  protected filterIndex = -1;

  /** Card type of each filter button. The first button shows all types. */
  protected abstract readonly types: string[];
  protected abstract getCards(type?: string): LocalCard[];

  override onLoad(): void {
    this.filterButtons.forEach((button, i) => {
      button.node.on('click', () => this.clickFilter(i), this);
    });
  }

  override onEnable(): void {
    this.scheduleSoon(this.showAll);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
    // The list is filled and sorted again when the page is opened again.
    this.filterIndex = -1;
  }

  protected get cards(): LocalCardPackage {
    return sGGame.localModel.getModule(LocalCardPackage);
  }

  /** Order of cards that are equal for `ranks`. Owned cards: highest id first. Other cards: lowest id first. */
  protected compareLast(a: LocalCard, b: LocalCard): number {
    return a.isActive() ? b.entry.id - a.entry.id : a.entry.id - b.entry.id;
  }

  protected filter(index: number): void {
    if (index !== this.filterIndex) this.fill(index);
  }

  protected fill(index: number): void {
    this.filterIndex = index;
    this.filterButtons.forEach((button, i) => {
      sGNode.setActive(button.node, i === index, 'select');
      sGNode.setActive(button.node, i !== index, 'normal');
    });
    const cards = this.getCards(index ? this.types[index] : undefined);
    const list = this.fastScrollView;
    list.clear(true);
    for (const card of [...cards].sort((a, b) => this.compare(a, b))) list.pushCell(card, 0, card.entry.id);
    list.initPosition();
    if (this.countLabel) {
      this.countLabel.text = `${cards.filter((card) => card.isActive()).length}/${cards.length}`;
    }
  }

  /** May run some frames after `onEnable`, when the player has already chosen a filter. */
  private showAll(): void {
    if (this.filterIndex < 0) this.filter(0);
  }

  private clickFilter(index: number): void {
    sGAudio.playEffect(sAudioConfig.config.switchTab);
    this.filter(index);
  }

  private compare(a: LocalCard, b: LocalCard): number {
    for (const isFirst of ranks) {
      const order = Number(isFirst(b)) - Number(isFirst(a));
      if (order) return order;
    }
    return this.compareLast(a, b);
  }
}

/** Cards that match an earlier condition come first. */
const ranks: ((card: LocalCard) => boolean)[] = [
  (card) => card.isEquiped(),
  (card) => card.isReadyUpgrade(),
  (card) => card.isFragmentReadyUpgrade(),
  (card) => card.isActive(),
];
