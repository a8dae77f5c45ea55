import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Button, Label } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import type { FastScrollView } from '../ui/widgets/fast_scroll_view';
import type { LocalCard } from './local_card';
import { LocalCardPackage } from './local_card_package';

/** Some of the player's cards in a list, with buttons that show one type alone. */
export abstract class CardListPageUI extends Component {
  /** Each has the children "normal" and "select". */
  filterButtons: Button[] = [];
  /** How many of them the player has. */
  countLabel?: Label;
  fastScrollView!: FastScrollView;
  /** -1 is none yet. */
  protected filterIndex = -1;

  /** The type that each button shows; the first one shows all. */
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
    // What has changed meanwhile moves to its place the next time.
    this.filterIndex = -1;
  }

  protected get cards(): LocalCardPackage {
    return sGGame.localModel.getModule(LocalCardPackage);
  }

  /** Cards in battle first, then those that can rise, then the player's others, newest first. */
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

  /** Unless the player has chosen a type meanwhile. */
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

const ranks: ((card: LocalCard) => boolean)[] = [
  (card) => card.isEquiped(),
  (card) => card.isReadyUpgrade(),
  (card) => card.isFragmentReadyUpgrade(),
  (card) => card.isActive(),
];
