import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import { sGGame } from '../framework/g_game';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { LocalReward, type LocalRewardResult } from './local_reward';
import { eReasonType } from './reason_type';
import type { Reward } from './reward';
import { RewardList } from './reward_list';

/** What all dialogs that show a reward have in common: they tell their opener when they close. */
export abstract class RewardDialog extends Component {
  protected closed?: () => void;

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  onClickClose(): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    this.closed?.();
    sGNode.destoryNode(this.node);
  }
}

/** A dialog for one reward, which may offer more of it for an ad. */
export abstract class RewardOfferDialog extends RewardDialog {
  /** Only while there is no offer. */
  fullScreenCloseButton?: Button;
  moreEncourageIconUI?: EncourageIconUI;
  moreButton?: Button;

  protected reward!: Reward;
  protected readonly offer = new EncourageOffer();

  /** The offer has been paid: give more, and show it. */
  protected abstract takeMore(): void;

  override onLoad(): void {
    this.fullScreenCloseButton?.node.on('click', this.onClickClose, this);
    this.moreButton?.node.on('click', this.onClickMore, this);
  }

  override onEnable(): void {
    this.offer.refresh(this.moreEncourageIconUI);
    this.showOffer(!!this.offer.entry);
  }

  /** Grants the reward again. The object itself belongs to the caller and stays as it is. */
  protected takeAgain(multiplier: number): LocalRewardResult {
    const { type, id, count } = this.reward;
    const list = new RewardList();
    list.add(type, id, count);
    const rewards = sGGame.localModel.getModule(LocalReward);
    return rewards.takeRewardList(list, multiplier, eReasonType.moreQuestTokenReward);
  }

  private onClickMore(): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    this.offer.run(() => {
      this.offer.entry = undefined;
      this.showOffer(false);
      this.takeMore();
    });
  }

  private showOffer(shown: boolean): void {
    if (this.moreButton) this.moreButton.node.active = shown;
    if (this.fullScreenCloseButton) this.fullScreenCloseButton.node.active = !this.moreButton || !shown;
  }
}
