import type { Component } from '../engine/component';
import { type Button, type Label, sprite } from '../engine/components';
import type { Node } from '../engine/node';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import {
  button,
  closeButton,
  look,
  noThanks,
  type PopFrameOptions,
  patch,
  plainText,
  popFrame,
  text,
} from '../ui/kit';
import { vipHint } from './vip_hint';

interface MoreTimesParts {
  adConfirmButton: Button;
  closeButton?: Button;
  timesLabel: Label;
  encourageIconUI: EncourageIconUI;
}

interface MoreTimesOffer extends Pick<PopFrameOptions, 'title' | 'ribbon'> {
  /** Picture of the offered thing. */
  icon: string;
  /** Label with the amount for one video. */
  offer: Label;
  /** Text key of a hint on how to get more. */
  hint?: string;
  /** Text key of a hint that a higher VIP level gives more. Hidden at the highest level. */
  vipHint?: string;
  /** Shows the text "no, thanks" at the bottom instead of the close button. */
  declines?: boolean;
  view(parts: MoreTimesParts): Component;
}

/** Layout of a dialog that gives more of something for a video, a few times per day. */
export function moreTimesOffer(name: string, { declines = false, ...offer }: MoreTimesOffer): Node {
  const times = plainText('times', '', { x: 92, y: -36, w: 100, h: 46, size: 34, color: look.good });
  const confirm = button('button_determine', {
    y: declines ? -176 : -200,
    w: 360,
    h: 108,
    color: 'yellow',
    text: 'ui.labelDetermineAd',
    way: true,
  });
  const hintStyle = { y: -90, w: 524, h: 40, size: 27, color: look.softInk };
  const close = declines ? undefined : closeButton({ x: 284, y: 296, z: 30, sound: 'buttonClick' });
  return popFrame(
    name,
    { title: offer.title, ribbon: offer.ribbon, w: 620, h: 640, close: false, shadeCloses: true },
    offer.view({
      adConfirmButton: confirm,
      closeButton: close,
      timesLabel: times,
      encourageIconUI: confirm.way,
    }),
    patch('well', 'ui/well', { y: 104, w: 520, h: 214 }),
    sprite('icon', offer.icon, { x: -160, y: 104, w: 164, h: 164 }),
    offer.offer,
    text('times_title', 'ui.labelTlTips3', { x: -66, y: -36, w: 230, h: 46, size: 30 }),
    times,
    !!offer.hint && text('hint', offer.hint, hintStyle),
    !!offer.vipHint && vipHint(offer.vipHint, hintStyle),
    confirm,
    declines ? noThanks(-268) : close,
  );
}
