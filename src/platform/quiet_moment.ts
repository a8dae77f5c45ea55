import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { GuideState } from './owners';

/** The home base and the world map. */
const mainPages = ['map_home_bottom', 'world_map'];

/** Whether the player looks at one of the main pages. */
export function isInMain(): boolean {
  return mainPages.includes(sGUI.getTopName());
}

/** Whether a dialog that comes by itself would disturb nothing: no guide, no other dialog, nothing being loaded. */
export function isQuiet(): boolean {
  return !sGViewModel.findModule(GuideState)?.isGuideOpened() && !sGUI.hasDialog() && !sGUI.isLoading();
}
