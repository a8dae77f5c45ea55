/*
 * Polls the player's action points and writes the remaining recovery time into a label. The points
 * come from `LocalCurrency`, the maximum and the time from `LocalAction`. Nothing is cached here,
 * so each refresh compares current values.
 */
import { sCurrencyConfig } from '../data/currency_config';
import { Component } from '../engine/component';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { LocalAction } from './local_action';
import { LocalCurrency } from './local_currency';

/** Shows the time until the next action point. Empty while the player has the maximum. */
export class ActionPointRecoverTimeUI extends Component {
  recoverTimeLabel!: Label;

  override onLoad(): void {
    this.schedule(this.refresh, 0.25);
  }

  override onEnable(): void {
    // Without this call, the label could keep an old text until the next scheduled refresh.
    this.refresh();
  }

  private refresh(): void {
    const action = sGGame.localModel.getModule(LocalAction);
    const points = sGGame.localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.actionPoint);
    const recovers = points < action.getActionPointMax();
    this.recoverTimeLabel.text = recovers ? sGTime.toTimeSpanString(action.remainRecoverTime()) : '';
  }
}
