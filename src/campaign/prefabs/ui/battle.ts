import { actionBar } from '../../../battle/action_bar';
import { battleScreen } from '../../../battle/battle_screen';
import { enumBattleType } from '../../../battle/battle_type';
import { battleHud, plate, plateText } from '../../../battle/hud/hud_parts';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { BattleMonitorUI } from '../../stage/battle_monitor_ui';

export default function battle(): Node {
  const battleStageLabel = plateText('title');
  const title = plate('title_plate', 'ui.labelNowLevelName', battleStageLabel);
  return battleScreen('battle', enumBattleType.stage, {
    content: battleHud(use(BattleMonitorUI, { battleStageLabel }), { title, controls: actionBar() }),
  });
}
