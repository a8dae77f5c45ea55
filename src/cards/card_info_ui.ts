import { sAudioConfig } from '../data/audio_config';
import { showCardQuality } from '../economy/card_look';
import { Component } from '../engine/component';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGNumber } from '../framework/g_number';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import type { LocalCard } from './local_card';

/** What a card is and does. */
export abstract class CardInfoUI extends Component {
  nameLabel!: Label;
  descLabel!: Label;
  iconSprite!: Sprite;
  qualityRoot!: Node;
  /** Set before the dialog enters the scene. */
  card!: LocalCard;

  override onEnable(): void {
    const { entry } = this.card;
    sGAudio.playEffect(sAudioConfig.config.popUI);
    this.nameLabel.text = i18n.t(entry.name);
    const value = sGNumber.toHuman(this.card.getLevelAttributeValue1(this.card.getLevel() || 1));
    this.descLabel.text = i18n.t(entry.desc, { value });
    sGNode.setSprite(this.iconSprite, this.card.bigIcon, this);
    showCardQuality(this.qualityRoot, entry.quality);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}
