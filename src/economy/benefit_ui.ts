/*
 * Shows one daily gift and lets the player collect it. `init` must set the gift's id before the
 * dialog is enabled, because `onEnable` looks up the texts and the reward with it. From then on
 * `update` checks every frame whether the gift can still be collected. The callback from `init`
 * leaves by one of two ways: `collect` hands it to `GiftCollector`, or `onDestroy` runs it through
 * `finish`.
 */
import { sDailyGiftConfig } from '../data/daily_gift_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { LocalBenefits } from './local_benefits';
import { GiftCollector } from './owners';
import { RewardList } from './reward_list';
import { getIcon } from './reward_look';

/** Dialog of a daily gift. Closes when its hours are over. */
export class BenefitUI extends Component {
  benefitDescLabel!: Label;
  benifitOpeningTimeLabel!: Label;
  benifitRewardLabel!: Label;
  benefitRewardSprite!: Sprite;
  commitButton!: Button;
  benefitID = 0;

  private done?: () => void;

  /** `callback` runs once: after the gift's reward was shown, or when the dialog has closed without giving it. */
  init(giftID: number, callback?: () => void): void {
    this.benefitID = giftID;
    this.done = callback;
  }

  override onLoad(): void {
    this.commitButton.node.on('click', this.collect, this);
  }

  override onEnable(): void {
    const gift = sDailyGiftConfig.getEntry(this.benefitID);
    if (!gift) {
      // An unknown id, such as the initial 0 if no gift has it, closes the dialog. The callback
      // still runs through `onDestroy`.
      sGNode.destoryNode(this.node);
      return;
    }
    this.benefitDescLabel.text = i18n.t(gift.desc);
    this.benifitOpeningTimeLabel.text = gift.openingTimeSection ?? '';
    // Only the first reward of the gift's string is shown. If there is none, the icon and the
    // count keep their previous content and the dialog stays open.
    const reward = RewardList.createFromString(gift.reward).getReward(0);
    if (!reward) return;
    sGNode.setSprite(this.benefitRewardSprite, getIcon(reward.type, reward.id), this);
    this.benifitRewardLabel.text = `x${reward.count}`;
  }

  override update(): void {
    // A truthy result means that the gift can't be collected.
    const gone = sGGame.localModel.getModule(LocalBenefits).checkCollectReward(this.benefitID);
    if (gone) sGNode.destoryNode(this.node);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  override onDestroy(): void {
    this.finish();
  }

  private collect(): void {
    // `GiftCollector` calls it after the reward was shown, so `onDestroy` must not call it.
    const done = this.done;
    this.done = undefined;
    sGViewModel.getModule(GiftCollector).commit(this.benefitID, done);
    // `done` is already cleared here, so `finish` has nothing left to call when the node is
    // destroyed.
    sGNode.destoryNode(this.node);
  }

  private finish(): void {
    this.done?.();
    this.done = undefined;
  }
}
