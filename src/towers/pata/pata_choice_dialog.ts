/*
 * Assembles the gift dialog for PataBattleVictoryUI, adding a button that claims the whole offer
 * to the shared gift layout.
 */
import type { Lineup } from '../../cards/lineup/lineup';
import { use } from '../../engine/build';
import type { Node } from '../../engine/node';
import { nameForGuide } from '../../ui/g_global_node';
import { button } from '../../ui/kit';
import { giftButtonsY, giftChoiceDialog } from '../gift_choice_dialog';
import { PataBattleVictoryUI } from './pata_battle_victory_ui';

export function pataChoiceDialog(name: string, winners?: Lineup): Node {
  const all = button('button_get_all', {
    y: giftButtonsY,
    w: 400,
    h: 112,
    color: 'yellow',
    text: 'ui.labelButtonReceiveAllRewards',
    way: true,
  });
  // The button was built with `way: true`, and its `way` part serves as the view's encourage icon.
  const view = use(PataBattleVictoryUI, { collectAllBuffButton: all, encourageIconUI: all.way });
  return nameForGuide(giftChoiceDialog(name, { view, winners }, all), all);
}
