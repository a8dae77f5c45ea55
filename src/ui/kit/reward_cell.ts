import type { Content, NodeProps } from '../../engine/build';
import { Component } from '../../engine/component';
import { type Label, type Sprite, sprite, withComponent } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGNode } from '../g_node';
import { look } from './look';
import { patch } from './patch';
import { plainText } from './text';

export interface RewardLook {
  /** Path of the picture. */
  icon: string;
  /** 0 (lowest) to 6 (highest). */
  quality?: number;
  /** Text of the amount, such as "x20". */
  count?: string;
  /** True for a card fragment. */
  fragment?: boolean;
  /** True if the reward was already collected. */
  done?: boolean;
}

/** Fills a reward cell. */
export class RewardCell extends Component {
  frame!: Sprite;
  icon!: Sprite;
  count!: Label;
  fragment!: Node;
  done!: Node;

  show({ icon, quality = 0, count = '', fragment = false, done = false }: RewardLook): void {
    this.frame.frame = `ui/quality${quality}`;
    sGNode.setSprite(this.icon, icon, this);
    this.count.text = count;
    this.fragment.active = fragment;
    this.done.active = done;
  }
}

/** A reward or an item for sale: a picture in the frame of its quality, and the amount. */
export function rewardCell(
  name = 'reward_cell',
  props: NodeProps & Partial<RewardLook> = {},
  ...content: Content[]
): RewardCell {
  const { icon = '', quality = 0, count = '', fragment = false, done = false, w = 120, ...place } = props;
  const frame = patch('frame', `ui/quality${quality}`, { w, h: w });
  const picture = sprite('icon', icon, { w: w * 0.74, h: w * 0.74, y: w * 0.04 });
  const number = plainText('count', count, {
    y: w * 0.17 - w / 2,
    w: w - 18,
    h: w * 0.3,
    size: Math.round(w * 0.23),
    color: look.white,
    align: 'right',
  });
  const piece = sprite('fragment', 'ui/fragment', {
    x: 22 - w / 2,
    y: w / 2 - 22,
    w: 46,
    h: 46,
    active: fragment,
  });
  const tick = sprite('done', 'ui/done', { w: w * 0.62, h: w * 0.62, active: done });
  const fields = {
    frame,
    icon: picture,
    count: number,
    fragment: piece.node,
    done: tick.node,
  };
  return withComponent(RewardCell, name, { ...place, ...fields, w, h: w }, [
    frame,
    picture,
    number,
    piece,
    tick,
    content,
  ]);
}
