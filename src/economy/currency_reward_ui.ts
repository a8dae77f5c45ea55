import { sAudioConfig } from '../data/audio_config';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import type { EncourageEntry } from '../platform/vm_encourage';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { eIconType } from './icon_type';
import type { Reward } from './reward';
import { RewardOfferDialog } from './reward_dialog';
import { getCount, getIcon, getName } from './reward_look';

/** Shows a currency or an unlocked ability; with an offer the player can have it three times. */
export class CurrencyRewardUI extends RewardOfferDialog {
  iconSprite?: Sprite;
  nameLabel?: Label;
  countLabel?: Label;
  closeButton?: Button;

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
    this.showCount(count);
  }

  /** Twice the reward on top of what the player has already got. */
  protected override takeMore(): void {
    this.takeAgain(2);
    this.showCount(this.reward.count * 3);
  }

  private showCount(count: number): void {
    if (this.countLabel) this.countLabel.text = getCount(this.reward.type, count);
  }
}
