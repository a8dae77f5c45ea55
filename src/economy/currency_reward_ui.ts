import { sAudioConfig } from '../data/audio_config';
import type { Animation } from '../engine/components/animation';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import type { EncourageEntry } from '../platform/owners';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { ScrollNumber } from '../ui/widgets/scroll_number';
import { eIconType } from './icon_type';
import type { Reward } from './reward';
import { RewardOfferDialog } from './reward_dialog';
import { getCount, getIcon, getName } from './reward_look';

/** Dialog for a currency or an unlocked ability. With an offer, a video gives twice the reward in addition. */
export class CurrencyRewardUI extends RewardOfferDialog {
  iconSprite?: Sprite;
  nameLabel?: Label;
  countLabel?: Label;
  closeButton?: Button;
  /** The first clip shows the reward. The second one plays when the reward increases. */
  anim?: Animation;
  /** Small icons that jump up around the large one. Only for rewards with an amount. */
  pieces: Sprite[] = [];

  init(reward: Reward, encourageEntry?: EncourageEntry, closed?: () => void): void {
    this.reward = reward;
    this.offer.entry = encourageEntry;
    this.closed = closed;
  }

  override onLoad(): void {
    super.onLoad();
    this.closeButton?.node.on('click', this.onClickClose, this);
  }

  override onEnable(): void {
    super.onEnable();
    sGAudio.playEffect(sAudioConfig.config.reward);
    const { type, id, count } = this.reward;
    if (this.iconSprite) sGNode.setSprite(this.iconSprite, getIcon(type, id, eIconType.frameIcon), this);
    if (this.nameLabel) this.nameLabel.text = getName(type, id);
    const amount = getCount(type, count);
    if (this.countLabel) this.countLabel.text = amount;
    if (amount) {
      const icon = getIcon(type, id, eIconType.flyIcon);
      for (const piece of this.pieces) sGNode.setSprite(piece, icon, this);
    }
    if (this.anim) sGNode.playAnimation(this.anim.node);
  }

  /** Pays twice the reward, in addition to the reward that the player already has. */
  protected override takeMore(): void {
    this.takeAgain(2);
    sGAudio.playEffect(sAudioConfig.config.reward);
    if (this.anim) sGNode.playAnimation(this.anim.node, 1);
    const { type, count } = this.reward;
    if (!this.countLabel || !getCount(type, count)) return;
    const counter = sGNode.addUniqueComponent(this.countLabel.node, ScrollNumber);
    counter.prefix = 'x';
    counter.setNumber(count);
    counter.setNumber(count * 3, true);
  }
}
