/*
 * Keeps the gold counter of the battle up to date. Enabling attaches a ScrollNumber to the label
 * and listens for changes of the gold, which is read from LocalBattle each time. In developer mode
 * a tap on the counter's parent node also adds gold.
 */
import { Component } from '../../engine/component';
import type { Label } from '../../engine/components/label';
import { touchEvent } from '../../engine/touch';
import { sGGame } from '../../framework/g_game';
import { sClientConfig } from '../../platform/client_config';
import { sGNode } from '../../ui/g_node';
import { ScrollNumber } from '../../ui/widgets/scroll_number';
import { LocalBattle } from '../local_battle';
import { sLocalBattleEvent } from '../local_battle_event';

/** Gold that a developer gets for a tap on the counter. */
const gift = 10000;

/** Shows the player's gold in the battle. */
export class CurrencyUI extends Component {
  goldLabel?: Label;
  private counter?: ScrollNumber;

  override onEnable(): void {
    const { goldLabel } = this;
    // Without a label there is no counter, and nothing is subscribed that would need one.
    if (!goldLabel) return;
    this.counter = sGNode.addUniqueComponent(goldLabel.node, ScrollNumber);
    sGGame.on(sLocalBattleEvent.goldChanged, () => this._refreshCurrency(true), this);
    if (sClientConfig.config.devMode) {
      const give = () => sGGame.localModel.getModule(LocalBattle).addGold(gift);
      goldLabel.node.parent!.on(touchEvent.start, give, this);
    }
    // The first value appears at once; only later changes are animated.
    this._refreshCurrency(false);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    // The touch listener sits on the parent node, so removing the game's listeners alone would
    // leave it active.
    this.goldLabel?.node.parent?.targetOff(this);
  }

  _refreshCurrency(animate: boolean): void {
    // Needs the counter that `onEnable` creates, so it can't be called earlier.
    this.counter!.setNumber(sGGame.localModel.getModule(LocalBattle).gold, animate);
  }
}
