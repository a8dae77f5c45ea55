/*
 * Builds the screen of a `fuben` battle, with the action bar as its controls. The label is made
 * first because two parts need it: the title plate shows it, and `FubenBattleMonitorUI` holds it
 * as a field.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { actionBar } from '../../action_bar';
import { battleScreen } from '../../battle_screen';
import { enumBattleType } from '../../battle_type';
import { FubenBattleMonitorUI } from '../../hud/fuben_battle_monitor_ui';
import { battleHud, plate, plateText } from '../../hud/hud_parts';

export default function battleFb(): Node {
  const battleFubenLabel = plateText('title');
  const title = plate('title_plate', 'ui.labelNowLevelName', battleFubenLabel);
  return battleScreen(
    'battle_fb',
    enumBattleType.fuben,
    battleHud(use(FubenBattleMonitorUI, { battleFubenLabel }), { title, controls: actionBar() }),
  );
}
