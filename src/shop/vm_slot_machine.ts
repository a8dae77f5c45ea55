import { GameDefine } from '../data/game_define';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGUI } from '../ui/g_ui';
import { LocalRewardSlotMachine } from './local_reward_slot_machine';

/** Opens the turntable in its own dialog. */
export class VMSlotMachine extends GModule {
  openSlotMachine(): void {
    sGUI.openDialogUI(GameDefine.prefabSlotMachine, undefined, this);
  }

  /** True if the player's VIP level gives him turns. */
  canShow(): boolean {
    return sGGame.localModel.getModule(LocalRewardSlotMachine).maxTurnTableTimes > 0;
  }
}
