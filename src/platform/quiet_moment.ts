import { GameDefine } from '../data/game_define';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { GuideState } from './owners';

/** The home base and the world map. */
const mainPages = ['map_home_bottom', 'world_map'];

/** Views that show new cards. */
const revealViews = [
  GameDefine.prefabPullCardReward,
  GameDefine.prefabNormalCardReward,
  GameDefine.prefabCardReward10,
].map((path) => path.slice(path.lastIndexOf('/') + 1));

/** Whether one of the main pages is on top. */
export function isInMain(): boolean {
  return mainPages.includes(sGUI.getTopName());
}

/** Whether a dialog can open automatically: there is no guide, no other dialog and no loading cover. */
export function isQuiet(): boolean {
  return !sGViewModel.findModule(GuideState)?.isGuideOpened() && !sGUI.hasDialog() && !sGUI.isLoading();
}

/** Whether new cards are visible or loading. Announcements wait until the player has closed them. */
export function isRevealing(): boolean {
  return sGUI.isLoading() || revealViews.includes(sGUI.getTopName());
}
