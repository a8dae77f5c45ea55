/*
 * Builds the node tree of a reward dialog and hands the parts that its logic needs to
 * `VIPFirstADRewardUI`. The picture, the button and the empty text line are made first, because
 * each is both a field of that component and a part of the frame. The option `blue` changes the
 * height, the background and the way to close.
 */
import { cardPicture, cardTypeTags } from '../economy/card_picture';
import { hovering, turning } from '../economy/reward_motion';
import { node, use } from '../engine/build';
import { playing, sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { button, look, noThanks, patch, plainText, popFrame, text } from '../ui/kit';
import { VIPFirstADRewardUI } from './vip_first_ad_reward_ui';

/**
 * Layout of the dialog with the reward for the first video. The blue version is closed with a text instead of a cross.
 */
export function firstAdRewardLayout({ blue = false } = {}): Node {
  // The blue version is 50 higher to make room for the closing text at 846. That leaves 54 below
  // it, where a height of 850 would leave 4.
  const h = blue ? 900 : 850;
  /** Y position at this distance below the dialog's upper edge. */
  const below = (distance: number): number => h / 2 - distance;
  const picture = cardPicture('picture', { w: 236, types: cardTypeTags });
  const take = button('button_ad', {
    y: below(756),
    w: 360,
    h: 112,
    color: 'yellow',
    text: 'ui.labelFirstAdRewardButton',
    way: true,
  });
  const aboutCard = plainText('line3', '', { y: below(642), w: 540, h: 36, size: 27, color: look.softInk });
  // In the version with a cross, the last child is `false` instead of a node.
  return popFrame(
    'first_ad_reward_pop',
    {
      title: 'ui.labelFirstAdRewardBt',
      w: 620,
      h,
      close: !blue,
      closeSound: 'buttonClick',
      shadeCloses: true,
    },
    use(VIPFirstADRewardUI, {
      adConfirmButton: take,
      encourageIconUI: take.way,
      picture,
      aboutCard,
    }),
    patch('ground', blue ? 'images/shop/offer_blue' : 'images/shop/offer', { y: below(290), w: 556, h: 420 }),
    sprite('rays', 'ui/rays', { y: below(290), w: 390, h: 390 }, playing(turning)),
    node('present', { y: below(290) }, node('card', {}, playing(hovering), picture)),
    text('line1', 'ui.labelFirstAdRewardTips1', {
      y: below(542),
      w: 540,
      h: 44,
      size: 34,
      color: look.heading,
    }),
    text('line2', 'ui.labelFirstAdRewardTips2', { y: below(592), w: 540, h: 44, size: 34 }),
    aboutCard,
    take,
    blue && noThanks(below(846)),
  );
}
