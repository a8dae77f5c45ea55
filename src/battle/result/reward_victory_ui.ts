/*
 * Drives the dialog after a won battle: enabling it fills the cells with the rewards and prepares
 * the offer of a double payout. The player then either closes, which pays the single amount and
 * leaves, or runs the offer, which calls `payDouble`. The switch to the doubled view is not made
 * there but by `doubledEvent`, heard through `sGGame`. Subclasses supply the rewards, the offer,
 * the event and the payments.
 */
import { sAudioConfig } from '../../data/audio_config';
import type { EncourageId } from '../../data/encourage_config';
import type { Reward } from '../../economy/reward';
import type { RewardList } from '../../economy/reward_list';
import { getCount, getIcon, getQuality, isFragment } from '../../economy/reward_look';
import type { Button } from '../../engine/components/button';
import { Label } from '../../engine/components/label';
import { Sprite } from '../../engine/components/sprite';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import type { EncourageIconUI } from '../../platform/encourage_icon_ui';
import { EncourageOffer } from '../../platform/encourage_offer';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { BattleResultUI } from '../battle_result_ui';
import { pulse, swell } from './swell';

/** Shows the rewards of a victory, which can be doubled for a video. `rewardVictory` builds the layout. */
export abstract class RewardVictoryUI extends BattleResultUI {
  /** Parent of one cell for each reward. */
  rewardRoot!: Node;
  doubleFlagNode!: Node;
  /** Takes the normal reward. `closeButton2` replaces it after the reward was doubled. */
  closeButton!: Button;
  closeButton2!: Button;
  collectDoubleButton!: Button;
  collectDoubleEncourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer();

  /** Name of the event that is reported when the reward was doubled. */
  protected abstract readonly doubledEvent: string;
  protected abstract getOffer(): EncourageId;
  protected abstract getRewardList(): RewardList;
  /**
   * Called from within `offer.run`. The dialog itself changes only once `doubledEvent` is emitted.
   */
  protected abstract payDouble(): void;
  /** Pays the normal reward. Does nothing in modes that have paid it already. */
  protected paySingle(): void {}

  override onLoad(): void {
    this.closeButton2.node.active = false;
    this.closeButton.node.on('click', () => this.close(() => this.paySingle()), this);
    // Passes no payment: this button appears only after doubling, so `paySingle` must not run as
    // well.
    this.closeButton2.node.on('click', () => this.close(), this);
    this.collectDoubleButton.node.on('click', this.collectDouble, this);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.victory);
    this.offer.entry = this.getOffer();
    this.offer.refresh(this.collectDoubleEncourageIconUI);
    sGGame.on(this.doubledEvent, this.showDoubled, this);
    // The layout fixes the number of cells. With five cells and three rewards, cells 3 and 4 are
    // hidden; rewards beyond the last cell are not shown.
    for (const [i, cell] of this.rewardRoot.children.entries()) {
      const reward = this.getRewardList().getReward(i);
      cell.active = !!reward;
      if (reward) this.showReward(cell, reward);
    }
  }

  override onDisable(): void {
    // Removes the `doubledEvent` listener, which `onEnable` adds anew each time.
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private showReward(cell: Node, { type, id, count }: Reward): void {
    for (const frame of cell.getChildByName('quality_root')!.children) {
      frame.active = frame.name === `quality${getQuality(type, id)}`;
    }
    cell.getChildByName('main54')!.active = isFragment(type);
    sGNode.setSprite(cell.getChildByName('icon2')!.getComponent(Sprite), getIcon(type, id), this);
    cell.getChildByName('Label_number')!.getComponent(Label)!.text = getCount(type, count);
  }

  private close(collect?: () => void): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    collect?.();
    this.leave();
  }

  private collectDouble(): void {
    this.offer.run(() => {
      sGAudio.playEffect(sAudioConfig.config.reward);
      this.payDouble();
    });
  }

  private showDoubled(): void {
    this.closeButton.node.active = false;
    this.collectDoubleButton.node.active = false;
    this.closeButton2.node.active = true;
    this.doubleFlagNode.active = true;
    pulse(this.doubleFlagNode);
    // Index `i` must mean the same reward here as in `getReward(i)`, since the cells were filled
    // by that index.
    for (const [i, { type, count }] of this.getRewardList().getArray().entries()) {
      const number = this.rewardRoot.children[i]?.getChildByName('Label_number');
      if (!number) continue;
      // Only the text doubles, the list keeps its counts: for a count of 50, `getCount` gets 100.
      number.getComponent(Label)!.text = getCount(type, 2 * count);
      swell(number);
    }
  }
}
