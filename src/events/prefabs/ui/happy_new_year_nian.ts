import { node, use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { button, list, patch } from '../../../ui/kit';
import { feast } from '../../feast';
import { NianButtonRootUI } from '../../nian_button_root_ui';
import { QuestNianUI } from '../../quest_nian_ui';
import happyNewYearBottomCell from './happy_new_year_bottom_cell';

/** What the beast has taken so far, and the way to it. */
export default function happyNewYearNian(): Node {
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
    patch('board', feast.board, { y: 37, w: 640, h: 666 }),
    quests,
    challenge,
  );
}
