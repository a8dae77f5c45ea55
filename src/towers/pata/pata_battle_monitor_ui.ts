import { BattleHud } from '../../battle/hud/battle_hud';
import type { Label } from '../../engine/components/label';
import { sGGame } from '../../framework/g_game';
import { LocalPata } from './local_pata';

/** Shows the name of the floor during a fight. */
export class PataBattleMonitorUI extends BattleHud {
  battlePataLabel!: Label;

  protected showTitle(): void {
    this.battlePataLabel.text = sGGame.localModel.getModule(LocalPata).currentBattlePataEntry.name;
  }
}
