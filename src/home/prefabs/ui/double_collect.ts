/*
 * Builds the dialog that offers double collection for a video. `DoubleCollectUI` and the buttons
 * need each other: the buttons call the component, and the component holds the icon of the video
 * button. So the component is made first and completed afterwards.
 */
import { use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, closeButton, look, patch, popFrame, text } from '../../../ui/kit';
import { DoubleCollectUI } from '../../double_collect_ui';

export default function doubleCollect(): Node {
  // Made before the buttons, because their click handlers refer to it.
  const view = use(DoubleCollectUI);
  const take = button('button_ad', {
    y: -236,
    w: 300,
    h: 104,
    color: 'yellow',
    text: 'ui.labelButtonDoubleCollect',
    way: true,
    onClick: () => view.onAdConfirmClick(),
  });
  // Can be set only now, since the icon comes from the finished button. It has to happen before
  // `popFrame` takes the component.
  view.encourageIconUI = take.way;
  const made = popFrame(
    'double_collect',
    // Without the usual close button, because the one below also calls the callback.
    { title: 'ui.labelFunctionButtonDoubleCollect', w: 580, h: 716, close: false },
    view,
    closeButton({ x: 264, y: 334, z: 30, sound: 'buttonClick', onClick: () => view.onCloseButtonClick() }),
    sprite('rays', 'ui/rays', { y: 170, w: 360, h: 360 }),
    text('label_tips', 'ui.labelAirdropTips1', { y: 264, w: 460, h: 40, size: 30 }),
    sprite('icon', 'images/main/main70', { y: 170, w: 190, h: 190 }),
    text('label_twice', 'ui.labelDoubleCollectTimes', {
      x: 96,
      y: 110,
      size: 64,
      color: look.gold,
      outline: 0xb3261e,
    }),
    text('heading', 'ui.labelDoubleCollectTips2', { y: 36, w: 480, h: 50, size: 38, color: look.heading }),
    patch(
      'sheet',
      'ui/sheet',
      { y: -72, w: 470, h: 170 },
      text('label', 'ui.labelDoubleCollectTips', { w: 430, h: 150, size: 31 }),
    ),
    take,
  );
  // Only the video button is registered for the guide.
  return nameForGuide(made, take);
}
