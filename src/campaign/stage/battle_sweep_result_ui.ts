/*
 * Runs the dialog from the face-down cards to the closing button. Enabling it puts a new card node
 * in every slot. A click on a card goes through `LocalStage`, the chosen card turns, and its event
 * makes the others turn. The dialog counts these turns and plays the clip of the buttons at the
 * last one. Then the player takes the offer or declines it, and the event for all rewards swaps
 * those two buttons for a plain closing one.
 */
import { sAudioConfig } from '../../data/audio_config';
import { Component } from '../../engine/component';
import type { Animation } from '../../engine/components/animation';
import type { Button } from '../../engine/components/button';
import type { Label } from '../../engine/components/label';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGNumber } from '../../framework/g_number';
import type { EncourageIconUI } from '../../platform/encourage_icon_ui';
import { EncourageOffer } from '../../platform/encourage_offer';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { LocalStage } from '../local_stage';
import { sLocalStageEvent } from '../local_stage_event';
import { sBattleVictoryCardUIEvent } from './battle_victory_card_event';
import { BattleVictoryCardUI, baseCard } from './battle_victory_card_ui';

/** Dialog after a sweep. The player chooses one of six cards. A video also pays the others. */
export class BattleSweepResultUI extends Component {
  /** Slots of the six cards. */
  cardRootArray!: Node[];
  /** Slots of the two cards with the points that every sweep pays. */
  singleCardRootArray!: Node[];
  cardPrefab!: () => Node;
  cardUpgradePointLabel!: Label;
  buildingUpgradePointLabel!: Label;
  anim!: Animation;
  /** Declines the offer. */
  closeButton!: Button;
  /** Closes the dialog when there is no offer. */
  closeButton2!: Button;
  collectAllButton!: Button;
  collectAllEncourageIconUI!: EncourageIconUI;
  /** How many of the six cards are face up. */
  flopTimes = 0;
  private readonly offer = new EncourageOffer('collectAllBattleReward');

  private get stages(): LocalStage {
    return sGGame.localModel.getModule(LocalStage);
  }

  override onLoad(): void {
    for (const button of [this.closeButton, this.closeButton2]) button.node.on('click', this.close, this);
    this.collectAllButton.node.on('click', this.collectAll, this);
    this.closeButton2.node.active = false;
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.victory);
    this.offer.refresh(this.collectAllEncourageIconUI);
    this.showCards();
    const { playOneCardFinish, playAllCardFinish } = sBattleVictoryCardUIEvent;
    sGGame.on(playOneCardFinish, () => this.countCard(true), this);
    sGGame.on(playAllCardFinish, () => this.countCard(false), this);
    sGGame.on(sLocalStageEvent.collectAllVictoryRReward, this.finish, this);
  }

  override onDisable(): void {
    // Also removes the arrow functions registered in `onEnable`, which are found by their target
    // `this`.
    sGGame.targetOff(this);
  }

  private showCards(): void {
    const { baseCardUpgradePoint, baseBuildingUpgradePoint } = this.stages;
    const [cardPoints, buildingPoints] = this.singleCardRootArray;
    // These two turn at once and without a callback, so they emit no event and don't count in
    // `flopTimes`.
    this.addCard(cardPoints, baseCard.cardUpgradePoint).playFlip();
    this.addCard(buildingPoints, baseCard.buildingUpgradePoint).playFlip();
    for (const [index, root] of this.cardRootArray.entries()) this.addCard(root, index);
    this.cardUpgradePointLabel.text = `+${sGNumber.toHuman(baseCardUpgradePoint)}`;
    this.buildingUpgradePointLabel.text = `+${sGNumber.toHuman(baseBuildingUpgradePoint)}`;
  }

  private addCard(root: Node, index: number): BattleVictoryCardUI {
    const node = this.cardPrefab();
    const card = node.getComponent(BattleVictoryCardUI)!;
    // `init` comes before `addChild`, because the card's `onEnable` reads the reward that `init`
    // sets. A negative index belongs to the cards with points, which turn automatically.
    card.init(index, index < 0);
    root.addChild(node);
    return card;
  }

  /** Shows the buttons when all cards are face up. */
  private countCard(isChosen: boolean): void {
    this.flopTimes++;
    // With six rewards, the chosen card makes the count 1 and the others make it 2 to 6, so the
    // buttons appear at 6.
    if (this.flopTimes !== this.stages.extendRewardArray.length) return;
    // The chosen card is the last one only if there is a single reward. Then nothing is left to
    // collect, and the offer gives way to the closing button.
    if (isChosen) this.finish();
    this.offer.onPriceShown();
    sGNode.playAnimation(this.anim.node, 'settlement_win_button_anim');
  }

  private collectAll(): void {
    // The rewards are paid inside the callback, so `EncourageOffer` decides if and when that
    // happens.
    this.offer.run(() => {
      sGAudio.playEffect(sAudioConfig.config.reward);
      this.stages.collectAllVictoryReward();
    });
  }

  private finish(): void {
    // Sets fixed states, so a second call changes nothing.
    this.closeButton.node.active = false;
    this.collectAllButton.node.active = false;
    this.closeButton2.node.active = true;
  }

  private close(): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    sGNode.destoryNode(this.node);
  }
}
