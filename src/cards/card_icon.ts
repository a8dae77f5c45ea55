/*
 * Builds the node of a card icon in one of two shapes, chosen by width. In both, the picture lies
 * inside a touch area, and both parts are handed to `CardIconUI`, which fills the picture and
 * reacts to taps. Extra content is added after the touch area, as its sibling.
 */
import { CardPicture, type CardPictureProps, cardHeight, cardPicture } from '../economy/card_picture';
import { type Content, type NodeProps, node, use } from '../engine/build';
import { sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { patch, touchable } from '../ui/kit';
import { CardIconUI } from './card_icon_ui';

/** Narrower icons are square and have no name, because it would be too small to read. */
const nameWidth = 100;

/** Layout of a card's icon. Its `CardIconUI` sets the card. */
export function cardIcon(
  name: string,
  { w = 124, stars, ...place }: Omit<NodeProps, 'color'> & Pick<CardPictureProps, 'stars'> = {},
  ...content: Content[]
): Node {
  // The default width of 124 gives the named card with a height from `cardHeight`. A width of 80
  // gives an 80 by 80 square, and `stars` is then ignored.
  const isNamed = w >= nameWidth;
  const h = isNamed ? cardHeight(w) : w;
  const picture = isNamed ? cardPicture('picture', { w, stars }) : squarePicture(w);
  const touch = touchable('touch', { w, h }, picture);
  return node(name, { ...place, w, h }, use(CardIconUI, { picture, cardInfoButton: touch }), touch, content);
}

function squarePicture(w: number): CardPicture {
  // The frames start inactive. Their names are one lower than their images: `quality1` uses
  // `ui/quality2`.
  const qualityRoot = node(
    'qualityRoot',
    {},
    [2, 3, 4].map((frame) => patch(`quality${frame - 1}`, `ui/quality${frame}`, { w, h: w, active: false })),
  );
  const iconSprite = sprite('icon', '', { y: 2, w: w * 0.82, h: w * 0.82 });
  const picture = use(CardPicture, { iconSprite, qualityRoot });
  node('picture', { w, h: w }, picture, qualityRoot, iconSprite);
  return picture;
}
