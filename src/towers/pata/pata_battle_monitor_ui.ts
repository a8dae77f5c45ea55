import { BattleHud } from '../../battle/hud/battle_hud';
import type { Label } from '../../engine/components/label';
import { sGGame } from '../../framework/g_game';
import { LocalPata } from './local_pata';

/** Above a floor of the tower. */
export class PataBattleMonitorUI extends BattleHud {
  battlePataLabel!: Label;

  protected showTitle(): void {
    this.battlePataLabel.text = sGGame.localModel.getModule(LocalPata).currentBattlePataEntry.name;
  }
}
