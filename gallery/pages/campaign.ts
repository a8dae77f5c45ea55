import { LocalFuben } from '../../src/campaign/local_fuben';
import { LocalStage } from '../../src/campaign/local_stage';
import { GameDefine } from '../../src/data/game_define';
import { node, use } from '../../src/engine/build';
import { sGGame } from '../../src/framework/g_game';
import { MainTabUI } from '../../src/shell/main_tab_ui';
import { sGUI } from '../../src/ui/g_ui';
import { fullScreen } from '../../src/ui/kit';
import { eMainTabType } from '../../src/ui/main_screen';
import { Clock, startModels } from '../models';
import type { Page } from '../page';

/**
 * The campaign map, "campaign?stage=50":
 *
 *   stage=50         last stage that the player has won
 *   new              the player has just reached a new age
 *   won=3            levels that the player has won in each dungeon
 *   sweep            unlocks sweeping
 *   show=fb_bottom   opens a dialog
 */
const campaign: Page = async (query) => {
  await startModels();

  const stages = sGGame.localModel.getModule(LocalStage);
  const passed = Number(query.get('stage') ?? 0);
  if (passed) {
    stages.currentPassStageID = passed;
    stages.currentBattleStageID = stages.currentPassStageEntry.nextID;
  }
  stages.isEnterNewAgeWorldMap = query.has('new');
  if (query.has('sweep')) stages.activeSweep();
  const dungeons = sGGame.localModel.getModule(LocalFuben);
  const won = Number(query.get('won') ?? 0);
  if (won)
    for (const [track, first] of dungeons.fubenStartIDArray.entries())
      dungeons.gotoNext(track, first + won - 1);

  const show = query.get('show');
  MainTabUI.lastTabIndex = eMainTabType.worldMap;
  setTimeout(() => {
    sGUI.reset();
    sGUI.openStackUI(GameDefine.prefabMain);
    if (show) setTimeout(() => sGUI.openDialogUI(`prefabs/ui/${show}`), 500);
  }, 100);
  return node('Canvas', { w: 720, h: 1280 }, fullScreen(), use(Clock));
};

export default campaign;
