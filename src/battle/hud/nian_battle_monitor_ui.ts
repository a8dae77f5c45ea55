/*
 * Shows the event's damage total as the title, with a countdown from 60 seconds. The title is
 * rewritten in `watch`, which `BattleHud` repeats at the shorter interval set here, so the number
 * follows the fight.
 */
import type { Label } from '../../engine/components/label';
import { LocalNian } from '../../events/local_nian';
import { sGGame } from '../../framework/g_game';
import { sGNumber } from '../../framework/g_number';
import type { BattleManager } from '../field/battle_manager';
import { BattleHud } from './battle_hud';

const battleSeconds = 60;

/** Above the beast of the new year: what it has taken, and how long it stays. */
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

  protected override getClock({ passTime }: BattleManager): number {
    // Ignores the mode's own `seconds`: 45 seconds in, it shows 15, and after 60 it stays at 0.
    return Math.max(0, battleSeconds - passTime);
  }
}
