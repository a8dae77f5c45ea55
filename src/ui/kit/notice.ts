/*
 * Builds an announcement from an outer node, which sets the height on the screen and carries the
 * clip, and a picture with the words, which the clip moves.
 */
import { node, use } from '../../engine/build';
import { clips } from '../../engine/components';
import type { Node } from '../../engine/node';
import { PromoteTipUI } from '../promote_tip_ui';
import { AnimPlayer } from '../widgets/anim_player';
import { noticeAnim } from './clips';
import { look } from './look';
import { patch } from './patch';
import { plainText } from './text';

/** An announcement that moves across the screen and disappears. */
export function notice(name: string, words: string): Node {
  // `noticeAnim` addresses the picture by the path "root", so both names must match. It moves x
  // from -500 to 0, holds it, and ends at 500.
  return node(
    name,
    { y: 200 },
    clips(noticeAnim),
    use(AnimPlayer, { playOnLoad: true, autoDestroy: true }),
    use(PromoteTipUI),
    patch(
      'root',
      'ui/notice',
      { w: 720, h: 110 },
      plainText('label', words, { w: 620, h: 70, size: 44, color: look.white, outline: 'notice' }),
    ),
  );
}
