/*
 * Describes a home button as data and leaves its visibility and its pending work to the event's
 * own modules.
 */
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { featureButton } from '../home/feature_button';
import { LocalNian } from './local_nian';
import { VMNian } from './vm_nian';

/** Opens the new-year event. */
export const nianButton = featureButton({
  name: 'button_happy_new_year',
  icon: 'icon/new_year',
  text: 'ui.labelButtonHappyNewYear',
  sound: 'buttonClick',
  dialog: 'prefabs/ui/happy_new_year_bottom',
  // Asked anew on each call, so the answer can change while the game runs.
  canShow: () => sGGame.localModel.getModule(LocalNian).isSystemOpened(),
  hasWork: () => sGViewModel.getModule(VMNian).hasAnythingToDo(),
});
