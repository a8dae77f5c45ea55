import { battleScreen, watchedLaneY } from '../../../battle/battle_screen';
import { enumBattleType } from '../../../battle/battle_type';
import { battleHud, plate, plateText } from '../../../battle/hud/hud_parts';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { NianBattleMonitorUI } from '../../nian_battle_monitor_ui';

export default function battleNian(): Node {
  const battleNianLabel = plateText('title');
  const title = plate('title_plate', 'ui.labelNowDpsName', battleNianLabel);
  return battleScreen('battle_nian', enumBattleType.nian, {
    content: battleHud(use(NianBattleMonitorUI, { battleNianLabel }), { title }),
    // Wide enough to show the whole beast and all 15 soldiers. Both sides start at the edges of the screen.
    smallLane: { player: -355, enemy: 310, staysInMiddle: true, zoom: 1.04 },
    laneY: watchedLaneY(),
  });
}
