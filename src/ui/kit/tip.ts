/*
 * Builds the node tree of a short message: an outer node with `MessageTipUI`, and inside it a
 * background that holds the label and the animation. The label starts empty because the component
 * writes the message into it.
 */
import { type NodeProps, node, use } from '../../engine/build';
import { clips, Layout } from '../../engine/components';
import type { Node } from '../../engine/node';
import { MessageTipUI } from '../message_tip_ui';
import { tipAnim } from './clips';
import { FitWidth } from './fit_row';
import { look } from './look';
import { patch } from './patch';
import { plainText } from './text';

/** A short message that moves up and disappears. */
export function tip(name: string, { y = 0, size = 34 }: NodeProps & { size?: number } = {}): Node {
  const label = plainText('label', '', { size, color: look.white }, use(FitWidth, { room: 600 }));
  const moving = patch(
    'root',
    'ui/tip',
    { w: 200, h: 80 },
    use(Layout, {
      type: 'row',
      resize: 'container',
      scaled: true,
      paddingLeft: 44,
      paddingRight: 44,
      paddingTop: 14,
      paddingBottom: 14,
    }),
    clips(tipAnim),
    label,
  );
  // `y` is set on the outer node, while the component plays the animation of the inner one.
  return node(name, { y }, use(MessageTipUI, { labelNode: label.node, animRoot: moving.node }), moving);
}
