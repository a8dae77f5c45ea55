import { BattleResultUI } from '../../battle/battle_result_ui';
import { pulse, swell } from '../../battle/result/swell';
import { sAudioConfig } from '../../data/audio_config';
import type { Reward } from '../../economy/reward';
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
import { enumFubenType, LocalFuben, sLocalFubenEvent } from '../local_fuben';

/** A won level of a dungeon: its reward as it is, or doubled for a video. */
export class FubenVictoryUI extends BattleResultUI {
  /** One cell for each reward. */
  rewardRoot!: Node;
  doubleFlagNode!: Node;
  /** Takes the single reward; the second one closes after the doubled one. */
  closeButton!: Button;
  closeButton2!: Button;
  collectDoubleButton!: Button;
  collectDoubleEncourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer();

  private get dungeons(): LocalFuben {
    return sGGame.localModel.getModule(LocalFuben);
  }

  override onLoad(): void {
    this.closeButton2.node.active = false;
    this.closeButton.node.on('click', () => this.close(() => this.dungeons.collectReward()), this);
    this.closeButton2.node.on('click', () => this.close(), this);
    this.collectDoubleButton.node.on('click', this.collectDouble, this);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.victory);
    const isFirst = this.dungeons.currentBattleFubenType === enumFubenType.fuben1;
    this.offer.entry = isFirst ? 'collectDoubleFuben1Reward' : 'collectDoubleFuben2Reward';
    this.offer.refresh(this.collectDoubleEncourageIconUI);
    sGGame.on(sLocalFubenEvent.collectDoubleReward, this.showDoubled, this);
    for (const [i, cell] of this.rewardRoot.children.entries()) {
      const reward = this.dungeons.getRewardList().getReward(i);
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
      this.dungeons.collectDoubleReward();
    });
  }

  private showDoubled(): void {
    this.closeButton.node.active = false;
    this.collectDoubleButton.node.active = false;
    this.closeButton2.node.active = true;
    this.doubleFlagNode.active = true;
    pulse(this.doubleFlagNode);
    for (const [i, { type, count }] of this.dungeons.getRewardList().getArray().entries()) {
      const number = this.rewardRoot.children[i]?.getChildByName('Label_number');
      if (!number) continue;
      number.getComponent(Label)!.text = getCount(type, 2 * count);
      swell(number);
    }
  }
}
