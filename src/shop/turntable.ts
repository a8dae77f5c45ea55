import { sSlotMachineConfig } from '../data/slot_machine_config';
import { node, use } from '../engine/build';
import { BlockInput, sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { look, plainText, text, touchable, wayIcon } from '../ui/kit';
import vipTurntableGoodsIcon from './prefabs/ui/vip_turntable_goods_icon';
import { SlotMachineUI } from './slot_machine_ui';

/** Distance of the prizes from the centre of the wheel. */
const radius = 192;
const size = 600;

interface TurntableOptions {
  /** Y position. The number of turns is 40 units below it, and the wheel is below that. */
  y: number;
  /** Width of the wheel. */
  w: number;
  /** Shown below the wheel until a prize is won. */
  centerRoot?: Node;
  /** Shown there afterwards, with the prize. */
  getRoot?: Node;
}

/** Layout of the turntable: the wheel, and the number of turns that are left today. */
export function turntable({ y, w, centerRoot, getRoot }: TurntableOptions): Node {
  const places = Object.keys(sSlotMachineConfig.config).map((_, i, { length }) => ({
    number: i + 1,
    angle: (i / length) * 360,
  }));
  const lights = node(
    'select_root',
    {},
    places.map(({ number, angle }) =>
      sprite(`select_bottom${number}`, 'images/shop/lit', {
        w: 144,
        h: 258,
        anchor: [0.5, 0],
        angle: -angle,
      }),
    ),
  );
  const goods = node(
    'good_root',
    {},
    places.map(({ number, angle }) => {
      const turn = (angle * Math.PI) / 180;
      return node(`goods_bottom${number}`, { x: Math.sin(turn) * radius, y: Math.cos(turn) * radius });
    }),
  );
  const words = { w: 120, h: 96, size: 40, lineHeight: 46, color: look.white } as const;
  const start = text('start', 'ui.labelButtonStartCjName', { ...words, y: 4 });
  const whyNot = text('label', 'ui.labelButtonTomorrowCjName', { ...words, y: 4 });
  const tomorrow = node(
    'tomorrow',
    {},
    sprite('off', 'images/shop/hub', { w: 190, h: 196, grey: true }),
    whyNot,
  );
  const time = plainText('label_time', '', { y: -16, size: 34, color: look.white });
  const way = wayIcon('rewarded_video_ad', { y: -62 });
  const button = touchable(
    'button_start',
    { w: 190, h: 196 },
    sprite('hub', 'images/shop/hub', { w: 190, h: 196 }),
    start,
    tomorrow,
    node(
      'recover',
      {},
      text('caption', 'ui.labelTurnTableRecoverRemainTime', {
        y: 22,
        w: 140,
        h: 34,
        size: 26,
        color: look.white,
      }),
      time,
    ),
    way,
  );
  // `tomorrow` is the grey look of the button. While the wheel turns, the button is off but keeps its colour.
  button.greyWhenOff = false;
  const mask = node('mask', { w: size, h: size, active: false }, use(BlockInput));
  const left = plainText('label_times', '', { x: 98, y: -40, w: 60, h: 36, size: 32, color: look.good });
  return node(
    'turntable_bottom',
    { y },
    use(SlotMachineUI, {
      selectRoot: lights,
      goodRoot: goods,
      iconPrefab: vipTurntableGoodsIcon,
      startButton: button,
      maskNode: mask,
      recoverRemainTimesTodayLabel: left,
      recoverRemainTimeLabel: time,
      startLabelNode: start.node,
      tomorrowLabelNode: tomorrow,
      whyNotLabel: whyNot,
      notEnoughTimesEncourageIconUI: way,
      centerRoot,
      getRoot,
    }),
    text('caption_times', 'ui.labelTurnTableRemainTimes', { x: -28, y: -40, w: 200, h: 34, size: 27 }),
    left,
    node(
      'wheel',
      { y: -64 - w / 2, scale: w / size },
      sprite('back', 'images/shop/wheel', { w: size, h: size }),
      lights,
      goods,
      button,
      mask,
    ),
    centerRoot,
    getRoot,
  );
}
