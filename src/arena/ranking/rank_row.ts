/*
 * Builds the nodes of one ranking row and hands the changeable ones to its view, which fills them
 * in later through `show`. The name starts empty and the medals start hidden, so a row means
 * nothing until then.
 */
import { type Content, give, node } from '../../engine/build';
import { sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { look, patch, plainText } from '../../ui/kit';
import type { RankRowUI } from './rank_row_ui';

/** The layout of a row in the ranking. The right 130 units are free for `content`. */
export function rankRow(name: string, view: RankRowUI, own: Node, ...content: Content[]): Node {
  // The order matters: `show` turns on the medal at index `rank - 1`, so rank 2 gets `medal2`.
  // From rank 4 on, the number appears in nearly the same place instead.
  const medals = [1, 2, 3].map((place) =>
    sprite(`medal${place}`, `images/arena/medal${place}`, { x: -240, w: 76, h: 76, active: false }),
  );
  const rank = plainText('label_rank', '', { x: -238, w: 74, h: 50, size: 40, color: look.heading });
  const head = sprite('head', 'icon/guardian', { x: -146, y: 1, w: 76, h: 76 });
  const label = plainText('label_name', '', { x: 16, w: 220, h: 84, size: 32, align: 'left' });
  give(view, {
    nameLabel: label,
    headSprite: head,
    medalNodeArray: medals.map((medal) => medal.node),
    rankLabel: rank,
  });
  return node(
    name,
    { w: 596, h: 118 },
    view,
    patch('back', 'ui/sheet', { w: 588, h: 108 }),
    own,
    medals,
    rank,
    patch('frame', 'ui/quality1', { x: -146, w: 90, h: 90 }),
    head,
    label,
    content,
  );
}

/** Marks the player's own row. */
export const ownFrame = (active = true): Node =>
  patch('own', 'images/cards/select', { w: 592, h: 112, active }).node;
