/*
 * Shows the result of a won campaign battle and offers a larger reward for a video. Opening the
 * dialog fills the card row, collecting the random rewards on the way, and starts the win
 * animation. When that ends, the stage model is asked whether the larger reward can be collected,
 * which decides the buttons that stay. An accepted offer goes to the model, and the cards change
 * when the matching game event arrives. From then on a single close button remains.
 */
import { BattleResultUI } from '../../battle/battle_result_ui';
import { pulse } from '../../battle/result/swell';
import { sAudioConfig } from '../../data/audio_config';
import type { Animation } from '../../engine/components/animation';
import type { Button } from '../../engine/components/button';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import type { EncourageIconUI } from '../../platform/encourage_icon_ui';
import { EncourageOffer } from '../../platform/encourage_offer';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { LocalStage } from '../local_stage';
import { sLocalStageEvent } from '../local_stage_event';
import { BattleVictoryCardUI, baseCard } from './battle_victory_card_ui';

/** Dialog after a victory in the campaign. Its cards turn automatically. A video triples the rewards. */
export class BattleVictoryUI extends BattleResultUI {
  cardRoot!: Node;
  cardPrefab!: () => Node;
  doubleFlagNode!: Node;
  anim!: Animation;
  /** Declines the offer. */
  closeButton!: Button;
  /** Closes the dialog when there is no offer. */
  closeButton2!: Button;
  collectDoubleButton!: Button;
  collectDoubleEncourageIconUI!: EncourageIconUI;
  readonly cardUIArray: BattleVictoryCardUI[] = [];
  private readonly offer = new EncourageOffer('collectDoubleBattleReward');

  private get stages(): LocalStage {
    return sGGame.localModel.getModule(LocalStage);
  }

  override onLoad(): void {
    for (const button of [this.closeButton, this.closeButton2]) button.node.on('click', this.close, this);
    this.collectDoubleButton.node.on('click', this.collectDouble, this);
    this.closeButton2.node.active = false;
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.victory);
    this.offer.refresh(this.collectDoubleEncourageIconUI);
    sGGame.on(sLocalStageEvent.collectDoubleVictoryRReward, this.showTripled, this);
    this.showCards();
    sGNode.playAnimation(this.anim.node, 'settlement_win_anim', () => {
      // Runs before the button animation, so that it starts with the right buttons: with no larger
      // reward to collect, only closeButton2 is left.
      if (!this.stages.canCollectDoubleVictoryReward()) this.finish();
      this.offer.onPriceShown();
      sGNode.playAnimation(this.anim.node, 'settlement_win_button_anim');
    });
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private close(): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    this.leave();
  }

  private showCards(): void {
    const { stages } = this;
    if (stages.baseCardUpgradePoint > 0) this.addCard(baseCard.cardUpgradePoint, false);
    if (stages.baseBuildingUpgradePoint > 0) this.addCard(baseCard.buildingUpgradePoint, false);
    for (const index of stages.extendRewardArray.keys()) {
      // The card joins cardUIArray before its reward is collected, so it already exists when the
      // collection makes it turn. With two rewards, the loop adds and collects 0, then 1.
      this.addCard(index, true);
      stages.collectOneVictoryRandomReward(index);
    }
    // Reward cards turn when they are collected, and then the other cards turn. Without reward cards, they turn now.
    if (!stages.extendRewardArray.length) for (const card of this.cardUIArray) card.playFlip();
  }

  private addCard(index: number, isFirstPass: boolean): void {
    const node = this.cardPrefab();
    const card = node.getComponent(BattleVictoryCardUI)!;
    card.init(index, true, isFirstPass);
    this.cardUIArray.push(card);
    this.cardRoot.addChild(node);
  }

  private collectDouble(): void {
    // The callback reads the button's active flag as the mark of a finished payment, because
    // finish() hides that button. Hiding it anywhere else would make a watched video pay nothing.
    this.offer.run(() => {
      // Pays only once, even if a second tap has started a second video.
      if (!this.collectDoubleButton.node.active) return;
      sGAudio.playEffect(sAudioConfig.config.reward);
      this.stages.collectDoubleVictoryReward();
      this.doubleFlagNode.active = true;
      pulse(this.doubleFlagNode);
    });
  }

  /**
   * Runs on the game event, not straight from collectDouble(). The factor is 3, although the
   * button, the flag and the event say double.
   */
  private showTripled(): void {
    this.finish();
    for (const card of this.cardUIArray) card.playMoreReward(3);
  }

  /** Replaces the buttons of the offer with the one that closes the dialog. */
  private finish(): void {
    this.closeButton.node.active = false;
    this.collectDoubleButton.node.active = false;
    this.closeButton2.node.active = true;
  }
}
