/*
 * Adds the running damage to the battle display. No event reports the damage here: `watch` reads
 * `damageTotal` from `LocalNian` each time and writes it to the label, so the title follows with a
 * short delay.
 */
import { BattleHud } from '../battle/hud/battle_hud';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGNumber } from '../framework/g_number';
import { LocalNian } from './local_nian';

/** Shows the damage to the beast during the battle. */
export class NianBattleMonitorUI extends BattleHud {
  battleNianLabel!: Label;
  protected override readonly watchInterval = 0.1;

  protected showTitle(): void {
    const { damageTotal } = sGGame.localModel.getModule(LocalNian);
    this.battleNianLabel.text = sGNumber.toHuman(damageTotal);
  }

  protected override watch(): void {
    super.watch();
    this.showTitle();
  }
}
