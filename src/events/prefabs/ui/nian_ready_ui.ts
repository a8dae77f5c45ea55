/*
 * Builds the dialog before the battle from the shared panel, with the pictures of the event and a
 * note.
 */
import { readyPanel } from '../../../cards/lineup/ready_panel';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { look, text } from '../../../ui/kit';
import { newYearStyle } from '../../new_year_style';
import { NianReadyBattleUI } from '../../nian_ready_battle_ui';

export default function nianReadyUI(): Node {
  return readyPanel(
    'nian_ready_ui',
    {
      title: 'ui.labelNianReadyBtName',
      ...newYearStyle,
      // The panel makes these parts itself and hands them over here, so the component works on the
      // nodes that are really shown.
      views: ({ slots, times, more, start }) => [
        use(NianReadyBattleUI, {
          soldierRoot: slots,
          timesLabel: times,
          addTimesButton: more,
          startButton: start,
        }),
      ],
    },
    text('label', 'nian.readyNote', { size: 28, color: look.softInk }),
  );
}
