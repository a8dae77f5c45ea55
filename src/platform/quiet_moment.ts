import { GameDefine } from '../data/game_define';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { GuideState } from './owners';

/** The home base and the world map. */
const mainPages = ['map_home_bottom', 'world_map'];

/** Views in which cards are still turned over. */
const revealViews = [
  GameDefine.prefabPullCardReward,
  GameDefine.prefabNormalCardReward,
  GameDefine.prefabCardReward10,
].map((path) => path.slice(path.lastIndexOf('/') + 1));

/** Whether the player looks at one of the main pages. */
export function isInMain(): boolean {
  return mainPages.includes(sGUI.getTopName());
}

/** Whether a dialog that comes by itself would disturb nothing: no guide, no other dialog, nothing being loaded. */
export function isQuiet(): boolean {
  return !sGViewModel.findModule(GuideState)?.isGuideOpened() && !sGUI.hasDialog() && !sGUI.isLoading();
}

/** Whether new cards are shown, or about to be: news waits until the player has taken them. */
export function isRevealing(): boolean {
  return sGUI.isLoading() || revealViews.includes(sGUI.getTopName());
}
