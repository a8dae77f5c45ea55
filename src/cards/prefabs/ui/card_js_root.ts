/*
 * Lays out the dialog with the free pulls, one panel for each card quality on offer. Each panel
 * yields its node for the frame and a set of named parts for the view component, which gets the
 * parts in the order of the panels.
 */
import { turning } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import { playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { CardTabFreePullCardUI, type FreePullParts } from '../../card_tab_free_pull_card_ui';

/** The panel of one free pull: the quality of its card, and the button, the countdown or the lock. */
function freePull(quality: number, x: number): [parts: FreePullParts, panel: Node] {
  // Names count from 1: quality 4 makes `button_start1` and quality 5 `button_start2`.
  const start = button(`button_start${quality - 3}`, {
    y: -190,
    w: 262,
    h: 98,
    color: 'yellow',
    text: 'ui.labelButtonJsName',
    way: true,
  });
  const time = plainText('label_time', '', { y: -204, w: 240, h: 50, size: 42, color: look.gold });
  const caption = { w: 260, h: 34, size: 26, color: look.white };
  // The countdown takes the same lower part of the panel as the start button and the lock. They
  // are separate nodes so that each state can be shown alone.
  const wait = node(
    'wait',
    { y: -8 },
    text('state', 'ui.labelJsTips1', { ...caption, y: -130 }),
    text('caption', 'ui.labelJsTimeName', { ...caption, y: -164 }),
    time,
  );
  // Belongs to the lock node, so it appears and disappears with the lock.
  const stage = plainText('label_stage', '', { ...caption, y: -216, size: 30 });
  const lock = node('lock', {}, sprite('icon', 'ui/lock', { y: -158, w: 66, h: 66 }), stage);
  const promise = plainText('sure', '', { y: -76, w: 264, h: 76, size: 30, color: look.gold });
  const panel = patch(
    `pull${quality - 3}`,
    'ui/board',
    { x, y: -10, w: 290, h: 520 },
    sprite('rays', 'ui/rays', { y: 84, w: 290, h: 290, opacity: 170 }, playing(turning)),
    sprite('card', `kit/card${quality}`, { y: 84, w: 170, h: 238 }),
    plainText('sign', '?', { y: 112, size: 110, color: look.white }),
    promise,
    start,
    wait,
    lock,
  );
  return [
    {
      promiseLabel: promise,
      startPullButton: start,
      encourageIconUI: start.way,
      timeLabel: time,
      waitNode: wait,
      systemUnlockStageNode: lock,
      systemUnlockStageLabel: stage,
    },
    panel.node,
  ];
}

export default function cardJsRoot(): Node {
  // Panels 290 wide at -156 and 156 span -301 to -11 and 11 to 301, which leaves 22 between them
  // and fits the frame's 660.
  const pulls = [freePull(4, -156), freePull(5, 156)];
  return popFrame(
    'card_js_root',
    { title: 'ui.labelGaojiJsName', w: 660, h: 680 },
    use(CardTabFreePullCardUI, { parts: pulls.map(([parts]) => parts) }),
    pulls.map(([, panel]) => panel),
  );
}
