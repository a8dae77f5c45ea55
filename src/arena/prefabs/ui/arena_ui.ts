/*
 * Builds the dialog before an arena fight by handing two views to `readyPanel`. `ArenaUI` gets the
 * start button, the label for the remaining challenges and the button for more, while
 * `PVPReadyBattleUI` gets the team's slots and the count label.
 */
import { readyPanel } from '../../../cards/lineup/ready_panel';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { look, plainText, text } from '../../../ui/kit';
import { ArenaUI } from '../../arena_ui';
import { PVPReadyBattleUI } from '../../pvp_ready_battle_ui';

/** The dialog before a fight: the player's team and today's challenges. */
export default function arenaUI(): Node {
  // Created before the panel because two places need the same label: `PVPReadyBattleUI` writes the
  // number, and the panel shows it after the caption.
  const count = plainText('label_count', '', { size: 36, color: look.heading });
  return readyPanel(
    'arena_ui',
    {
      title: 'ui.labelFunctionButtonArena',
      views: ({ slots, times, more, start }) => [
        use(ArenaUI, {
          startChallengeButton: start,
          remainChallengeTimesLabel: times,
          addRemainChallengeTimesButton: more,
        }),
        use(PVPReadyBattleUI, { soldierRoot: slots, slotCountLabel: count }),
      ],
    },
    [text('caption', 'ui.labelArenaUiTips1', { size: 28, color: look.softInk }), count],
  );
}
