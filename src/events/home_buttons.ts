import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import type { HomeButton } from '../home/home_button';
import { LocalNian } from './local_nian';
import { VMNian } from './vm_nian';

/** The new-year event. */
export const nianButton: HomeButton = {
  canShow: () => sGGame.localModel.getModule(LocalNian).isSystemOpened(),
  hasWork: () => sGViewModel.getModule(VMNian).hasAnythingToDo(),
};
