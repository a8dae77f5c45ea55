import { soldierSlots } from '../../../cards/lineup/soldier_slot';
import { use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import {
  button,
  fitRow,
  look,
  patch,
  plainText,
  popFrame,
  sectionTitle,
  text,
  touchable,
} from '../../../ui/kit';
import { ArenaUI } from '../../arena_ui';
import { PVPReadyBattleUI } from '../../pvp_ready_battle_ui';

/** The team, and how often it may fight today. */
export default function arenaUI(): Node {
  const slots = soldierSlots('soldiers');
  const count = plainText('label_count', '', { size: 36, color: look.heading });
  const times = plainText('label_times', '', { size: 40, color: look.heading });
  const more = touchable('button_add', { w: 68, h: 72 }, sprite('icon', 'ui/plus', { w: 60, h: 62 }));
  const start = button('button_battle', {
    y: -310,
    w: 400,
    h: 104,
    color: 'yellow',
    text: 'ui.labelDungeonButtonBattleName',
    icon: 'icon/battle',
    size: 46,
  });
  const made = popFrame(
    'arena_ui',
    { title: 'ui.labelFunctionButtonArena', w: 680, h: 810 },
    use(ArenaUI, {
      startChallengeButton: start,
      remainChallengeTimesLabel: times,
      addRemainChallengeTimesButton: more,
    }),
    use(PVPReadyBattleUI, { soldierRoot: slots, slotCountLabel: count }),
    sectionTitle('heading', 'ui.labelDungeonBt2', { y: 318 }),
    patch('lineup', 'images/cards/panel', { y: 92, w: 630, h: 392 }, slots),
    fitRow(
      'slot_count',
      { room: 600, y: -136 },
      text('caption', 'ui.labelArenaUiTips1', { size: 28, color: look.softInk }),
      count,
    ),
    fitRow(
      'times',
      { room: 600, y: -204 },
      text('caption', 'ui.labelArenaRemainChallengeTimesName', { size: 32 }),
      times,
      more,
    ),
    start,
  );
  return nameForGuide(made, start);
}
