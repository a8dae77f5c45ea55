/*
 * Builds the dialog that asks for a rating, with an arc of stars, a message and three buttons. The
 * buttons call the methods of one `ReviewUI`, which is also attached to the frame, so its `node`
 * is the dialog that they close.
 */
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, patch, popFrame, text } from '../../../ui/kit';
import { ReviewUI } from '../../review_ui';

/** Five stars in an arc, the middle one on top. */
const stars = [-2, -1, 0, 1, 2].map(
  (i) =>
    [`star${i + 3}`, { x: i * 96, y: -Math.abs(i) * 13, angle: -i * 7, w: 108 - Math.abs(i) * 7 }] as const,
);

/**
 * Example for the stars: i = -2 gives `star1` at (-192, -26), turned by 14 and 94 wide, while i =
 * 0 gives `star3` at (0, 0), upright and 108 wide.
 */
export default function review(): Node {
  const reviewUI = use(ReviewUI);
  const wide = { w: 400, h: 92 };
  return popFrame(
    'review',
    { title: 'ui.reviewBtName', w: 620, h: 780, close: false, shadeCloses: true },
    reviewUI,
    node(
      'stars',
      { y: 262 },
      stars.map(([name, place]) => sprite(name, 'icon/star', { ...place, h: place.w })),
    ),
    patch(
      'sheet',
      'ui/sheet',
      { y: 84, w: 536, h: 190 },
      text('message', 'ui.reviewTip', { w: 410, h: 160, size: 30, wrap: true }),
    ),
    button('rate', {
      ...wide,
      y: -84,
      text: 'ui.reviewConfirm',
      onClick: () => reviewUI.onClickRateButton(),
    }),
    button('feedback', {
      ...wide,
      y: -190,
      color: 'blue',
      text: 'ui.reviewFeedback',
      sound: 'popUI',
      onClick: () => reviewUI.onClickFeedbackButton(),
    }),
    button('later', {
      ...wide,
      y: -296,
      color: 'grey',
      text: 'ui.reviewClose',
      onClick: () => reviewUI.onClickCloseButton(),
    }),
  );
}
