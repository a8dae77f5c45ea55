import { swell } from '../../battle/result/swell';
import { sAudioConfig } from '../../data/audio_config';
import { getIcon, getName } from '../../economy/reward_look';
import { eRewardType } from '../../economy/reward_type';
import { Component } from '../../engine/component';
import type { Animation } from '../../engine/components/animation';
import type { Button } from '../../engine/components/button';
import type { Label } from '../../engine/components/label';
import type { Sprite } from '../../engine/components/sprite';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGNumber } from '../../framework/g_number';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { BattleExtendReward } from '../battle_extend_reward';
import { LocalStage } from '../local_stage';
import { sLocalStageEvent } from '../local_stage_event';
import { sBattleVictoryCardUIEvent } from './battle_victory_card_event';

/** Used instead of an index for the two cards with card points and building points. */
export const baseCard = { cardUpgradePoint: -1, buildingUpgradePoint: -2 } as const;

const cardTypes = [
  eRewardType.cardFragment,
  eRewardType.card,
  eRewardType.card2Fragment,
  eRewardType.randomCard,
  eRewardType.randomCardFragment,
];

/** A reward card. It is face down until the player turns it over, or until it turns automatically. */
export class BattleVictoryCardUI extends Component {
  nameLabel!: Label;
  amountLabel!: Label;
  /** Its parent is the badge, which is hidden for the multiplier 1. */
  mulLabel!: Label;
  iconSprite!: Sprite;
  /** Replaces `iconSprite` for cards and fragments. */
  iconSprite2!: Sprite;
  /** Marks a reward that the player has received. */
  selectNode!: Node;
  /** Marks a reward of the first victory. */
  firstPassNode!: Node;
  anim?: Animation;
  flopButton!: Button;
  /** Contains a frame for each multiplier, "quality1" to "quality3". */
  qualityRoot!: Node;

  /** Index in `LocalStage.extendRewardArray`, or a value of `baseCard`. */
  rewardIndex = 0;
  extendReward?: BattleExtendReward;
  /** True if the card turns automatically. */
  autoFlip = false;
  isFirstPass = false;
  isFlipped = false;

  private get stages(): LocalStage {
    return sGGame.localModel.getModule(LocalStage);
  }

  /** Adds the number of the card to the node's name, so that reports tell the cards' buttons apart. */
  init(rewardIndex: number, autoFlip = false, isFirstPass = false): void {
    const { baseCardUpgradePoint, baseBuildingUpgradePoint, extendRewardArray } = this.stages;
    const { cardUpgradePoint, buildingUpgradePoint } = eRewardType;
    this.rewardIndex = rewardIndex;
    this.autoFlip = autoFlip;
    this.isFirstPass = isFirstPass;
    this.node.name += rewardIndex + 1;
    this.extendReward =
      rewardIndex === baseCard.cardUpgradePoint
        ? new BattleExtendReward(cardUpgradePoint, 0, baseCardUpgradePoint, 1)
        : rewardIndex === baseCard.buildingUpgradePoint
          ? new BattleExtendReward(buildingUpgradePoint, 0, baseBuildingUpgradePoint, 1)
          : extendRewardArray[rewardIndex];
  }

  override onLoad(): void {
    this.flopButton.node.on('click', () => this.stages.collectOneVictoryRandomReward(this.rewardIndex), this);
  }

  override onEnable(): void {
    this.show();
    const { collectOneVictoryRandomReward, collectAllVictoryRReward } = sLocalStageEvent;
    sGGame.on(collectOneVictoryRandomReward, this.onCardChosen, this);
    sGGame.on(collectAllVictoryRReward, this.showMark, this);
    sGGame.on(sBattleVictoryCardUIEvent.playOneCardFinish, this.onCardTurned, this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private show(): void {
    const { type, id, mul } = this.extendReward!;
    const isCard = cardTypes.includes(type);
    const [shown, hidden] = isCard
      ? [this.iconSprite2, this.iconSprite]
      : [this.iconSprite, this.iconSprite2];
    sGNode.setSprite(shown, getIcon(type, id), this);
    hidden.node.active = false;
    this.nameLabel.text = getName(type, id);
    this.showAmount();
    this.mulLabel.node.parent!.active = mul > 1;
    this.mulLabel.text = `${100 * mul}%`;
    this.selectNode.active = false;
    this.firstPassNode.active = false;
    this.flopButton.interactable = !this.autoFlip;
    for (const frame of this.qualityRoot.children) frame.active = frame.name === `quality${mul}`;
  }

  private showAmount(factor = 1): void {
    const { count, mul } = this.extendReward!;
    this.amountLabel.text = `x${sGNumber.toHuman(count * mul * factor)}`;
  }

  private showMark(): void {
    (this.isFirstPass ? this.firstPassNode : this.selectNode).active = true;
  }

  private onCardChosen(index: number): void {
    this.flopButton.interactable = false;
    if (index !== this.rewardIndex) return;
    this.showMark();
    this.playFlip(() => sGGame.emit(sBattleVictoryCardUIEvent.playOneCardFinish, index));
  }

  private onCardTurned(index: number): void {
    if (index === this.rewardIndex) return;
    this.playFlip(() => sGGame.emit(sBattleVictoryCardUIEvent.playAllCardFinish));
  }

  /** Turns the card over. Does nothing if it is already turned. */
  playFlip(done?: () => void): void {
    if (this.isFlipped) return;
    this.isFlipped = true;
    if (!this.anim) {
      done?.();
      return;
    }
    if (!this.autoFlip) sGAudio.playEffect(sAudioConfig.config.flipCard);
    const clip = this.autoFlip ? 'settlement_win_cards_anim2' : 'settlement_win_cards_anim1';
    sGNode.playAnimation(this.anim.node, clip, done);
  }

  /** Shows `factor` times the amount. */
  playMoreReward(factor: number): void {
    this.showAmount(factor);
    swell(this.amountLabel.node);
  }
}
