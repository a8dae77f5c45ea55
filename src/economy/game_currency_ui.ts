/*
 * Keeps the currency labels in step with the player's amounts while the component is enabled.
 * Enabling shows the amounts at once; later events let the numbers roll to the new ones. The
 * getter `counters` pairs currencies with the labels that are set, and all the other methods go
 * through it.
 */
import { type CurrencyId, sCurrencyConfig } from '../data/currency_config';
import { Component } from '../engine/component';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sClientConfig } from '../platform/client_config';
import { sLocalVIPEvent } from '../shop/local_vip_event';
import { sGNode } from '../ui/g_node';
import { ScrollNumber } from '../ui/widgets/scroll_number';
import { LocalAction } from './local_action';
import { LocalCurrency, sLocalCurrencyEvent } from './local_currency';
import { eReasonType } from './reason_type';

/** Updates the counters of the player's currencies. Each screen sets only the labels that it has. */
export class GameCurrencyUI extends Component {
  currencyActionLable?: Label;
  currencyCardUpgradeLable?: Label;
  currencyBuildingUpgradeLable?: Label;
  currencyPullCardLable?: Label;
  currencyQuestTokenLable?: Label;
  currencyQTalentPointLable?: Label;

  override onEnable(): void {
    // This event comes at most once per late update, so several changes in a row cause one
    // refresh.
    sGGame.on(sLocalCurrencyEvent.notifyChangedWhenLateUpdate, () => this._refreshCurrency(true), this);
    // The VIP level changes the maximum of action points.
    sGGame.on(sLocalVIPEvent.levelChanged, () => this._refreshCurrency(true), this);
    this._refreshCurrency(false);
    if (!sClientConfig.config.devMode) return;
    for (const [id, label] of this.counters) {
      label.node.parent?.on('touch-start', () => multiplyByTen(id), this);
    }
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
    // Reads the labels again, so they must stay the same while the component is enabled, or a
    // listener remains on the old one.
    for (const [, label] of this.counters) label.node.parent?.targetOff(this);
  }

  _refreshCurrency(rolling: boolean): void {
    const { localModel } = sGGame;
    for (const [id, label] of this.counters) {
      const counter = sGNode.addUniqueComponent(label.node, ScrollNumber);
      // Read on each refresh, because bonuses can change the maximum.
      if (id === 'actionPoint') counter.suffix = `/${localModel.getModule(LocalAction).getActionPointMax()}`;
      counter.setNumber(localModel.getModule(LocalCurrency).get(sCurrencyConfig.config[id]), rolling);
    }
  }

  /**
   * `currencyCounters` fills these fields by name. A new currency needs a field, an entry here and
   * one there.
   */
  private get counters(): [CurrencyId, Label][] {
    const labels: [CurrencyId, Label | undefined][] = [
      ['actionPoint', this.currencyActionLable],
      ['cardUpgradePoint', this.currencyCardUpgradeLable],
      ['buildingUpgradePoint', this.currencyBuildingUpgradeLable],
      ['pullCardPoint', this.currencyPullCardLable],
      ['questToken', this.currencyQuestTokenLable],
      ['talentPoint', this.currencyQTalentPointLable],
    ];
    return labels.filter((entry): entry is [CurrencyId, Label] => !!entry[1]);
  }
}

/** Only in development mode: a tap on a counter multiplies its amount by ten. */
function multiplyByTen(id: CurrencyId): void {
  const currency = sGGame.localModel.getModule(LocalCurrency);
  const row = sCurrencyConfig.config[id];
  // Adds nine times the amount: 50 gets 450 more and becomes 500. An amount of 0 counts as 1 and
  // becomes 9, so a tap works on an empty counter too.
  currency.add(row, (currency.get(row) || 1) * 9, eReasonType.test);
}
