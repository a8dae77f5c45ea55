import { VMBattle } from '../battle/vm_battle';
import { sGViewModel } from '../framework/g_view_model';
import { featureButton } from '../home/feature_button';
import { VMXbjq } from './xbjq/vm_xbjq';

/** The dungeon of time; also on the map of the expeditions. */
export const pataButton = featureButton({
  name: 'button_dungeon',
  icon: 'icon/time_dungeon',
  text: 'ui.labelFunctionButtonDungeon',
  dialog: 'prefabs/ui/dungeon_bottom_pop',
  canShow: () => sGViewModel.getModule(VMBattle).isPataOpened(),
});

/** The hero's tower; on the map only. */
export const xbjqButton = featureButton({
  name: 'button_pt',
  icon: 'icon/hero_tower',
  text: 'ui.labelFunctionButtonPt',
  dialog: () => sGViewModel.getModule(VMBattle).enterXbjqMain(),
  canShow: () => sGViewModel.getModule(VMBattle).isXbjqOpened(),
  hasWork: () => sGViewModel.getModule(VMXbjq).hasReddot(),
});
