/*
 * Builds the notice as a shaded panel with a title above its text.
 */
import { type NodeProps, node } from '../engine/build';
import type { Node } from '../engine/node';
import { look, patch, text } from '../ui/kit';

/** The advice on healthy play that is shown at every start. */
export function healthNotice(place: NodeProps = {}): Node {
  // `place` comes last, so a caller can override the size of the outer node; the shade and texts
  // keep theirs.
  return node(
    'notice',
    { w: 600, h: 170, ...place },
    patch('shade', 'ui/chip', { w: 600, h: 170, opacity: 150 }),
    text('title', 'ui.loginTipTitle', { y: 56, size: 27, color: look.gold }),
    text('content', 'ui.loginTipContent', {
      y: -18,
      w: 560,
      h: 110,
      size: 22,
      lineHeight: 27,
      color: look.white,
    }),
  );
}
