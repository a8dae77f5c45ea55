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

/** A victory with its rewards, as they are or doubled for a video. `rewardVictory` makes its layout. */
export abstract class RewardVictoryUI extends BattleResultUI {
  /** One cell for each reward. */
  rewardRoot!: Node;
  doubleFlagNode!: Node;
  /** Takes the single reward; the second one closes after the doubled one. */
  closeButton!: Button;
  closeButton2!: Button;
  collectDoubleButton!: Button;
  collectDoubleEncourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer();

  /** Tells that the reward was doubled. */
  protected abstract readonly doubledEvent: string;
  protected abstract getOffer(): EncourageId;
  protected abstract getRewardList(): RewardList;
  protected abstract payDouble(): void;
  /** Takes the single reward, where it is not paid yet. */
  protected paySingle(): void {}

  override onLoad(): void {
    this.closeButton2.node.active = false;
    this.closeButton.node.on('click', () => this.close(() => this.paySingle()), this);
    this.closeButton2.node.on('click', () => this.close(), this);
    this.collectDoubleButton.node.on('click', this.collectDouble, this);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.victory);
    this.offer.entry = this.getOffer();
    this.offer.refresh(this.collectDoubleEncourageIconUI);
    sGGame.on(this.doubledEvent, this.showDoubled, this);
    for (const [i, cell] of this.rewardRoot.children.entries()) {
      const reward = this.getRewardList().getReward(i);
      cell.active = !!reward;
      if (reward) this.showReward(cell, reward);
    }
  }

  override onDisable(): void {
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
    for (const [i, { type, count }] of this.getRewardList().getArray().entries()) {
      const number = this.rewardRoot.children[i]?.getChildByName('Label_number');
      if (!number) continue;
      number.getComponent(Label)!.text = getCount(type, 2 * count);
      swell(number);
    }
  }
}
