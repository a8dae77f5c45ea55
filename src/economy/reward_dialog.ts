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

/** Base of the dialogs that show rewards. Calls `closed` when the player closes it. */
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

/** Dialog for one reward. Can offer more of it for a video. */
export abstract class RewardOfferDialog extends RewardDialog {
  /** Active only without an offer. */
  fullScreenCloseButton?: Button;
  moreEncourageIconUI?: EncourageIconUI;
  moreButton?: Button;

  protected reward!: Reward;
  protected readonly offer = new EncourageOffer();

  /** Called after the video. Gives more of the reward and shows it. */
  protected abstract takeMore(): void;

  override onLoad(): void {
    this.fullScreenCloseButton?.node.on('click', this.onClickClose, this);
    this.moreButton?.node.on('click', this.onClickMore, this);
  }

  override onEnable(): void {
    this.offer.refresh(this.moreEncourageIconUI);
    this.showOffer(!!this.offer.entry);
  }

  /** Gives the reward again. Doesn't change `reward`, which belongs to the caller. */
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
