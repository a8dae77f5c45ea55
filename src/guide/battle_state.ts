import { LocalBattle } from '../battle/local_battle';
import { VMBattle } from '../battle/vm_battle';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';

/** From the first moment of a battle, when its loading screen has gone, until it is decided. */
export function isFighting(): boolean {
  const field = sGViewModel.getModule(VMBattle).battleManager;
  return !!field?.battleStep && !sGGame.localModel.getModule(LocalBattle).battleFinish;
}
