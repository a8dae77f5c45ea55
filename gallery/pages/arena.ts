import { LocalArena } from '../../src/arena/local_arena';
import { LocalPVP } from '../../src/arena/local_pvp';
import { VMArena } from '../../src/arena/vm_arena';
import { LocalSoldierPackage } from '../../src/army/local_soldier';
import { LocalCardPackage } from '../../src/cards/local_card_package';
import { node, use } from '../../src/engine/build';
import { sGGame } from '../../src/framework/g_game';
import { sGViewModel } from '../../src/framework/g_view_model';
import { MainTabUI } from '../../src/shell/main_tab_ui';
import { sGUI } from '../../src/ui/g_ui';
import { fullScreen } from '../../src/ui/kit';
import { Clock, growTo, startModels } from '../models';
import type { Page } from '../page';

/**
 * The arena's page, "arena?wins=40":
 *
 *   wins=40         victories in the arena
 *   stage=20        last stage that the player has won, 30 by default
 *   season=5        a new season starts after one that ended in division 5
 *   feast           the first time in the top division isn't celebrated yet
 *   day             the next day
 *   team            the player has a team
 *   merged          the player has both heroes of the arena
 *   fragments=60    fragments of each hero
 *   show=arena_ui   opens a dialog
 */
const arena: Page = async (query) => {
  await startModels();
  growTo(Number(query.get('stage') ?? 30));
  const { localModel } = sGGame;
  const standing = localModel.getModule(LocalArena);
  standing.tryOpenSystem();
  for (let i = Number(query.get('wins') ?? 0); i > 0; i--) standing.challengeComplete(true);
  if (!query.has('feast')) standing.setTopDivisionShown();
  const season = Number(query.get('season'));
  if (season)
    Object.assign(localModel.tables!.arenaPlayer, { newArenaSeasonShown: 0, lastSeasonDivision: season });
  if (query.has('day')) localModel.forEachModule('dailyClear');
  const cards = localModel.getModule(LocalCardPackage);
  for (const hero of [79, 80]) {
    if (query.has('merged')) cards.addCard(hero);
    cards.addCardFragment(hero, Number(query.get('fragments') ?? 12));
  }
  if (query.has('team')) {
    const soldiers = localModel.getModule(LocalSoldierPackage).getActiveSoldierArray();
    const team = localModel.getModule(LocalPVP);
    team.confirmSoldierArray(soldiers.slice(0, team.getPVPSlotCount()).map(({ entry }) => entry.id));
  }
  setTimeout(() => {
    sGUI.reset();
    sGUI.openStackUI('prefabs/ui/main', (main) => main?.getComponent(MainTabUI)?.openTab(4));
    const show = query.get('show');
    const open = () => {
      if (show === 'arena_rank') sGViewModel.getModule(VMArena).openRankUI();
      else if (show === 'arena_player_detail') sGViewModel.getModule(VMArena).openSpecificRankPlayer(0, 1);
      else sGUI.openDialogUI(`prefabs/ui/${show}`);
    };
    if (show) setTimeout(open, 500);
  }, 100);
  return node('Canvas', { w: 720, h: 1280 }, fullScreen(), use(Clock));
};

export default arena;
