/*
 * Shows one configured reward beside the progress towards its price, and exchanges tokens for it
 * on a click. The reward is parsed once per component, while text, bar and button are read from
 * the achievement model again on each currency change between onEnable and onDisable. A click goes
 * to the model first, and the reward is displayed only after the model has accepted the exchange.
 */
import { sConstConfig } from '../data/const_config';
import { sLocalCurrencyEvent } from '../economy/local_currency_event';
import { RewardList } from '../economy/reward_list';
import { getCount, getIcon } from '../economy/reward_look';
import { VMReward } from '../economy/vm_reward';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Sprite } from '../engine/components/sprite';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { LocalQuestAchievement } from './local_quest_achievement';

/** The panel in which the player exchanges quest tokens for diamonds. */
export class QuestTokenRewardUI extends Component {
  rewardIconSprite!: Sprite;
  rewardCountLabel!: Label;
  priceProgressLabel!: Label;
  priceProgressBar!: ProgressBar;
  takeRewardButton!: Button;
  private readonly reward = RewardList.createFromString(
    sConstConfig.config.exchangeQuestTokenReward,
  ).getReward(0)!;

  override onLoad(): void {
    this.takeRewardButton.node.on('click', this.exchange, this);
  }

  override onEnable(): void {
    const { type, id, count } = this.reward;
    sGNode.setSprite(this.rewardIconSprite, getIcon(type, id), this);
    this.rewardCountLabel.text = getCount(type, count);
    sGGame.on(sLocalCurrencyEvent.changed, this.refresh, this);
    // The event reports only later changes, so the current values are drawn here once.
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private get model(): LocalQuestAchievement {
    return sGGame.localModel.getModule(LocalQuestAchievement);
  }

  private refresh(): void {
    this.priceProgressLabel.text = this.model.getExchangeProgressText();
    this.priceProgressBar.progress = this.model.getExchangeProgress();
    // The check returns a falsy result when the exchange is possible, hence the negation.
    this.takeRewardButton.interactable = !this.model.checkExchangeQuestToken();
  }

  private exchange(): void {
    // A truthy result is a refusal: nothing was exchanged, so no reward may be shown.
    if (this.model.exchangeQuestToken()) return;
    sGViewModel.getModule(VMReward).openRewardCurrency(this.reward, 'moreQuestTokenReward');
  }
}
