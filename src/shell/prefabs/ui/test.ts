/*
 * Builds a panel with a grid of developer actions, which call methods of `TestUI`, and with two
 * labels and a close button that are given to it.
 */
import { give, use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { button, plainText, popFrame } from '../../../ui/kit';
import { TestUI } from '../../test_ui';

/** The developers' panel. */
export default function test(): Node {
  const view = use(TestUI);
  // Filled in rows of two. Index 0 is at (-140, 130), index 1 at (140, 130) and index 4 at (-140,
  // -90). Eight actions fit; a ninth would be at y -310 and cover the close button at -300.
  const actions: [string, () => void][] = [
    ['加一天', () => view.onResetTime()],
    ['抽1000', () => view.onPull1000()],
    ['抽10', () => view.onPull10()],
    ['显示属性', () => view.onShowPlayerAttr()],
    ['加 10 关', () => view.onAddStage10()],
  ];
  // Replaces the frame's own close button, which is turned off below.
  const close = button('close_panel', { y: -300, plain: '关闭', color: 'red' });
  const stage = plainText('stage', '', { x: 70, y: 270, w: 320, h: 40, align: 'left' });
  const time = plainText('time', '', { x: 70, y: 226, w: 320, h: 40, align: 'left' });
  // The view had to exist before the actions, so its fields are filled afterwards.
  give(view, {
    closeButton: close,
    stageLabel: stage,
    timeLabel: time,
  });
  return popFrame(
    'test',
    { close: false },
    view,
    plainText('stage_name', '关卡:', { x: -160, y: 270 }),
    plainText('time_name', '时间:', { x: -160, y: 226 }),
    stage,
    time,
    actions.map(([plain, onClick], i) =>
      button(`action${i}`, {
        x: i % 2 ? 140 : -140,
        y: 130 - Math.floor(i / 2) * 110,
        plain,
        onClick,
        color: 'blue',
      }),
    ),
    close,
  );
}
