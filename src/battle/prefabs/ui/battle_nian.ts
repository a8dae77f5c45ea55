/*
 * Builds the screen of a `nian` battle, which gets a title but no controls. The label on the plate
 * is also a field of `NianBattleMonitorUI`, so the component can change it directly.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';

import { battleScreen } from '../../battle_screen';
import { enumBattleType } from '../../battle_type';
import { battleHud, plate, plateText } from '../../hud/hud_parts';
import { NianBattleMonitorUI } from '../../hud/nian_battle_monitor_ui';

export default function battleNian(): Node {
  const battleNianLabel = plateText('title');
  const title = plate('title_plate', 'ui.labelNowDpsName', battleNianLabel);
  return battleScreen(
    'battle_nian',
    enumBattleType.nian,
    battleHud(use(NianBattleMonitorUI, { battleNianLabel }), { title }),
  );
}
