/*
 * Builds the page with the quest list and the challenge button. Two separate components serve it,
 * one for the list and one for the button, and they share nothing here.
 */
import { node, use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { button, list, patch } from '../../../ui/kit';
import { newYearStyle } from '../../new_year_style';
import { NianButtonRootUI } from '../../nian_button_root_ui';
import { QuestNianUI } from '../../quest_nian_ui';
import happyNewYearBottomCell from './happy_new_year_bottom_cell';

/** The page with the quests and the button for the battle against the beast. */
export default function happyNewYearNian(): Node {
  // The list has the same centre as the board and is 24 smaller in both directions, which leaves a
  // border of 12 on each side.
  const quests = list('scrollview', { y: 37, w: 616, h: 642, cell: happyNewYearBottomCell });
  const challenge = button('button_challenge', {
    y: -362,
    w: 420,
    h: 108,
    color: 'yellow',
    text: 'ui.labelNianReadyBtName',
    icon: 'icon/battle',
  });
  return node(
    'happy_new_year_nian',
    {},
    use(QuestNianUI, { fastScrollView: quests }),
    use(NianButtonRootUI, { button: challenge }),
    patch('board', newYearStyle.board, { y: 37, w: 640, h: 666 }),
    quests,
    challenge,
  );
}
