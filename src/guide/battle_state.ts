import { LocalBattle } from '../battle/local_battle';
import { VMBattle } from '../battle/vm_battle';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';

/** True from the start of a battle, after its loading screen, until victory or defeat. */
export function isFighting(): boolean {
  const field = sGViewModel.getModule(VMBattle).battleManager;
  return !!field?.battleStep && !sGGame.localModel.getModule(LocalBattle).battleFinish;
}
