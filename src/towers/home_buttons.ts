import { VMBattle } from '../battle/vm_battle';
import { sGViewModel } from '../framework/g_view_model';
import { featureButton } from '../home/feature_button';

/** The dungeon of time; also on the map of the expeditions. */
export const pataButton = featureButton({
  name: 'button_dungeon',
  icon: 'icon/time_dungeon',
  text: 'ui.labelFunctionButtonDungeon',
  dialog: 'prefabs/ui/dungeon_bottom_pop',
  canShow: () => sGViewModel.getModule(VMBattle).isPataOpened(),
});
