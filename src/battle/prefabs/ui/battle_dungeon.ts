/*
 * Builds the screen of a `pata` battle. `PataBattleMonitorUI` gets the same label that the title
 * plate shows. No controls are passed to the HUD, so there is no action bar.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';

import { battleScreen } from '../../battle_screen';
import { enumBattleType } from '../../battle_type';
import { battleHud, plate, plateText } from '../../hud/hud_parts';
import { PataBattleMonitorUI } from '../../hud/pata_battle_monitor_ui';

export default function battleDungeon(): Node {
  const battlePataLabel = plateText('title');
  const title = plate('title_plate', 'ui.labelNowLayerName', battlePataLabel);
  return battleScreen(
    'battle_dungeon',
    enumBattleType.pata,
    battleHud(use(PataBattleMonitorUI, { battlePataLabel }), { title }),
  );
}
