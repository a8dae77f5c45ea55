/*
 * Builds the battle screen of the dungeon of time from the shared battle screen, with a title
 * plate for the floor and a monitor view in the HUD.
 */
import { battleScreen, watchedLaneY } from '../../../battle/battle_screen';
import { enumBattleType } from '../../../battle/battle_type';
import { battleHud, plate, plateText } from '../../../battle/hud/hud_parts';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { PataBattleMonitorUI } from '../../pata/pata_battle_monitor_ui';

export default function battleDungeon(): Node {
  // One label with two uses: the plate displays it, and PataBattleMonitorUI receives it as a field
  // so that it can reach the same text.
  const battlePataLabel = plateText('title');
  const title = plate('title_plate', 'ui.labelNowLayerName', battlePataLabel);
  return battleScreen('battle_dungeon', enumBattleType.pata, {
    content: battleHud(use(PataBattleMonitorUI, { battlePataLabel }), { title }),
    // The player can only watch, so both teams start close together and stay in view.
    smallLane: { player: -285, enemy: 285 },
    laneY: watchedLaneY(),
  });
}
