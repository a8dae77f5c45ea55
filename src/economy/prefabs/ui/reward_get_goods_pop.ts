/*
 * Builds the reward dialog with a picture, a name, a count and buttons to confirm, get more or
 * close. `CurrencyRewardUI` gets these parts and an animation with two clips, one for the entrance
 * and one for an increase. Both clips address nodes below `reward` by name, so the buttons outside
 * it aren't moved by them.
 */
import { node, use } from '../../../engine/build';
import { type Clip, clips, playing, sprite, track } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, closeButton, look, plainText, popFrame } from '../../../ui/kit';
import { CurrencyRewardUI } from '../../currency_reward_ui';
import { burst, burstTracks, fountain, fountainTracks, hovering, popUp, turning } from '../../reward_motion';
import { determineButton } from '../../reward_parts';

/**
 * The parts appear one after another: light at 0.05 s, picture at 0.08 s, name at 0.24 s and count
 * at 0.34 s. Sparks and flying icons start together at 0.16 s.
 */
const appear: Clip = {
  name: 'reward_get_goods_anim',
  duration: 1.4,
  tracks: [
    popUp('light', 0.05, 0.5),
    popUp('icon_root', 0.08, 0.42),
    popUp('name', 0.24, 0.3),
    popUp('count', 0.34, 0.36),
    ...burstTracks('burst', 0.16),
    ...fountainTracks('pieces', 0.16),
  ],
};

/** Plays when the reward increases. Enlarges the count for a moment, with new sparks and icons. */
const increase: Clip = {
  name: 'reward_increase_anim',
  tracks: [
    track('count', 'scale', [0, 1, 'quadOut'], [0.2, 1.45, 'backOut'], [0.55, 1]),
    ...burstTracks('burst', 0),
    ...fountainTracks('pieces', 0),
  ],
};

/** Dialog for a currency or an unlocked ability. */
export default function rewardGetGoodsPop(): Node {
  const icon = sprite('icon', '', { w: 250, h: 250 }, playing(hovering));
  const pieces = fountain();
  const name = plainText('name', '', { y: 200, w: 560, h: 66, size: 48, color: look.white });
  const count = plainText('count', '', { y: -206, w: 560, h: 110, size: 84, color: look.gold });
  const confirm = determineButton(-330);
  const more = button('button_ad', {
    y: -460,
    w: 400,
    h: 108,
    color: 'yellow',
    text: 'ui.labelTripleReward',
    way: true,
    sound: '',
  });
  const anim = clips(appear, increase);
  // The rays and the icon have their own running motion, so each sits in a wrapper node. The
  // entrance clip scales the wrapper and doesn't disturb the motion inside. With y 60, the count
  // at -206 ends up at -146 in the dialog.
  const reward = node(
    'reward',
    { y: 60 },
    anim,
    node('light', {}, sprite('rays', 'ui/rays', { w: 680, h: 680 }, playing(turning))),
    burst(),
    node('pieces', {}, pieces),
    node('icon_root', {}, sprite('halo', 'kit/halo', { w: 420, h: 420 }), icon),
    name,
    count,
  );
  // Silent, because the dialog plays the sound.
  const close = closeButton({ x: 298, y: 548, sound: '' });
  close.node.name = 'button_close';
  // `closeButton` is the confirm button here, and the one in the corner is
  // `fullScreenCloseButton`.
  const ui = use(CurrencyRewardUI, {
    anim,
    pieces,
    iconSprite: icon,
    nameLabel: name,
    countLabel: count,
    closeButton: confirm,
    fullScreenCloseButton: close,
    moreButton: more,
    moreEncourageIconUI: more.way,
  });
  // The frame's own close button is off, because `close` is added below.
  const made = popFrame(
    'reward_get_goods_pop',
    { title: 'ui.labelGetGoodsTips', look: 'bare', close: false, h: 930, shade: 225 },
    ui,
    reward,
    confirm,
    more,
    close,
  );
  return nameForGuide(made, made, confirm);
}
