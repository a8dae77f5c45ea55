import { use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, closeButton, fitRow, look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { ArenaAddTimesUI } from '../../arena_add_times_ui';

export default function arenaTlAddTipsBottom(): Node {
  const offer = plainText('offer', '', { x: 92, y: 104, w: 214, h: 120, size: 34, lineHeight: 48 });
  const times = plainText('times', '', { size: 34, color: look.good });
  const confirm = button('button_determine', {
    y: -200,
    w: 360,
    h: 108,
    color: 'yellow',
    text: 'ui.labelDetermineAd',
    way: true,
  });
  const close = closeButton({ x: 284, y: 296, z: 30, sound: 'buttonClick' });
  return popFrame(
    'arena_tl_add_tips_bottom',
    { title: 'ui.labelFunctionButtonArena', w: 620, h: 640, close: false, shadeCloses: true },
    use(ArenaAddTimesUI, {
      tipLabel: offer,
      timesLabel: times,
      adConfirmButton: confirm,
      closeButton: close,
      encourageIconUI: confirm.way,
    }),
    patch('well', 'ui/well', { y: 104, w: 520, h: 214 }),
    sprite('icon', 'icon/battle', { x: -160, y: 104, w: 150, h: 150 }),
    offer,
    fitRow('times_row', { y: -36, room: 520 }, text('times_title', 'ui.labelTlTips3', { size: 30 }), times),
    text('hint', 'ui.labelArenaTlTips4', { y: -90, w: 524, h: 40, size: 27, color: look.softInk }),
    confirm,
    close,
  );
}
