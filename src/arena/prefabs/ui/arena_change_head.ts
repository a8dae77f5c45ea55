/*
 * Lays out the portrait dialog: a scrolling list of guardians with a confirm button below it. The
 * list and the button are handed to PlayerHeadUI, which fills the one and listens to the other.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { button, list, popFrame } from '../../../ui/kit';
import { PlayerHeadUI } from '../../player_head_ui';
import arenaChangeHeadCell from './arena_change_head_cell';

export default function arenaChangeHead(): Node {
  const heads = list('scrollview', { y: 46, w: 540, h: 700, cell: arenaChangeHeadCell });
  const confirm = button('button_determine', { y: -380, w: 300, text: 'ui.labelButtonDetermineName' });
  return popFrame(
    'arena_change_head',
    { title: 'ui.labelArenaChangeHeadBt', w: 620, h: 910, y: 40 },
    use(PlayerHeadUI, { scrollView: heads, confirmButton: confirm }),
    heads,
    confirm,
  );
}
