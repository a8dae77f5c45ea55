/*
 * Builds the screen of a stage battle, with the action bar as its controls. One label goes both
 * into the title plate and to `BattleMonitorUI`, so what the component writes appears on the
 * plate.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { actionBar } from '../../action_bar';
import { battleScreen } from '../../battle_screen';
import { enumBattleType } from '../../battle_type';
import { BattleMonitorUI } from '../../hud/battle_monitor_ui';
import { battleHud, plate, plateText } from '../../hud/hud_parts';

export default function battle(): Node {
  const battleStageLabel = plateText('title');
  const title = plate('title_plate', 'ui.labelNowLevelName', battleStageLabel);
  return battleScreen(
    'battle',
    enumBattleType.stage,
    battleHud(use(BattleMonitorUI, { battleStageLabel }), { title, controls: actionBar() }),
  );
}
