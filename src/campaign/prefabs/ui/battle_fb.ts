/*
 * Builds the battle screen for battles of type fuben. The same label goes into the title plate and
 * to FubenBattleMonitorUI, so the component holds the very text on display. No lane is passed,
 * whatever the level.
 */
import { actionBar } from '../../../battle/action_bar';
import { battleScreen } from '../../../battle/battle_screen';
import { enumBattleType } from '../../../battle/battle_type';
import { battleHud, plate, plateText } from '../../../battle/hud/hud_parts';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { FubenBattleMonitorUI } from '../../dungeon/fuben_battle_monitor_ui';

export default function battleFb(): Node {
  const battleFubenLabel = plateText('title');
  const title = plate('title_plate', 'ui.labelNowLevelName', battleFubenLabel);
  return battleScreen('battle_fb', enumBattleType.fuben, {
    content: battleHud(use(FubenBattleMonitorUI, { battleFubenLabel }), { title, controls: actionBar() }),
  });
}
