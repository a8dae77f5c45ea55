/*
 * Builds the game's own advertisement: a picture, the logo, a line of text, a countdown and a
 * close button. `FakeAdUI` gets the last two, because they change with time.
 */
import { use } from '../../../engine/build';
import { mask, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { closeButton, look, plainText, popFrame, text } from '../../../ui/kit';
import { FakeAdUI } from '../../fake_ad_ui';

export default function fakeAdUI(): Node {
  const time = plainText('time', '', { x: 244, y: 350, size: 42, color: look.white });
  // Made here rather than by the frame, since the component needs the reference to hold the button
  // back until the countdown ends.
  const close = closeButton({ x: 270, y: 386, z: 30 });
  return popFrame(
    'fake_ad_ui',
    { w: 600, h: 840, close: false },
    use(FakeAdUI, { closeButton: close, timeLabel: time }),
    mask(
      'picture',
      { y: 44, w: 548, h: 700 },
      sprite('backdrop', 'launch/backdrop', { y: 60, w: 548, h: 1187 }),
    ),
    sprite('logo', 'launch/logo', { y: 236, scale: 0.9 }),
    text('words', 'ad.ownAd', { y: -354, w: 520, size: 34 }),
    time,
    close,
  );
}
