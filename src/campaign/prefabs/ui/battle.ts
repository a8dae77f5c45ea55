/*
 * Builds the battle screen for stages, with a title plate whose label is also handed to
 * BattleMonitorUI. The lane is chosen once, while the screen is built: stage 49 passes undefined,
 * stage 50 passes shortLane.
 */
import { actionBar } from '../../../battle/action_bar';
import { battleScreen, shortLane } from '../../../battle/battle_screen';
import { enumBattleType } from '../../../battle/battle_type';
import { battleHud, plate, plateText } from '../../../battle/hud/hud_parts';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { sGGame } from '../../../framework/g_game';
import { LocalStage } from '../../local_stage';
import { BattleMonitorUI } from '../../stage/battle_monitor_ui';

/** From this stage on, the lane is shorter. */
const firstShortStage = 50;

export default function battle(): Node {
  const battleStageLabel = plateText('title');
  const title = plate('title_plate', 'ui.labelNowLevelName', battleStageLabel);
  const { localModel } = sGGame;
  // Before the local model is initialised there is no stage to ask for. The 1 stands in and leaves
  // the lane undefined.
  const stage = localModel.inited ? localModel.getModule(LocalStage).getCurrentBattleStageID() : 1;
  return battleScreen('battle', enumBattleType.stage, {
    content: battleHud(use(BattleMonitorUI, { battleStageLabel }), { title, controls: actionBar() }),
    lane: stage >= firstShortStage ? shortLane : undefined,
  });
}
