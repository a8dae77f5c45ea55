import { showCardQuality } from '../economy/card_look';
import { getQualityColor } from '../economy/reward_look';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import type { LocalCard } from './local_card';
import { sLocalCardEvent } from './local_card_event';

/** A card as an icon, which tells its owner that it was touched. */
export class CardIconUI extends Component {
  nameLabel?: Label;
  /** The level. */
  starLabel?: Label;
  iconSprite!: Sprite;
  /** Holds "quality1" to "quality3". */
  qualityRoot!: Node;
  cardInfoButton!: Button;
  card?: LocalCard;
  private clicked?: (card: LocalCard) => void;

  /** Without a card the last drawing stays. */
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
    sGNode.targetOff(this);
  }

  private refresh(): void {
    const { card, nameLabel, starLabel } = this;
    if (!card) return;
    if (nameLabel) {
      nameLabel.text = i18n.t(card.entry.name);
      nameLabel.node.color = getQualityColor(card.entry.quality);
    }
    if (starLabel) starLabel.text = String(card.getLevel());
    sGNode.setSprite(this.iconSprite, card.icon, this);
    showCardQuality(this.qualityRoot, card.entry.quality);
  }
}
