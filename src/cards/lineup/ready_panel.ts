import type { Content } from '../../engine/build';
import type { Component } from '../../engine/component';
import { type Button, type Label, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { nameForGuide } from '../../ui/g_global_node';
import {
  button,
  fitRow,
  look,
  type PopFrameOptions,
  patch,
  plainText,
  popFrame,
  sectionTitle,
  text,
  touchable,
} from '../../ui/kit';
import { soldierSlots } from './soldier_slot';

interface ReadyParts {
  slots: Node;
  /** Shows how many fights are left. */
  times: Label;
  /** The player taps it to get more fights. */
  more: Button;
  start: Button;
}

interface Options extends Pick<PopFrameOptions, 'title' | 'ribbon'> {
  /** Path of the picture behind the line-up. */
  board?: string;
  /** Creates the components of the dialog from its nodes. */
  views: (parts: ReadyParts) => Component[];
}

/**
 * Layout of the dialog before a fight: the line-up, then `note`, the number of fights that are left, and the button.
 */
export function readyPanel(
  name: string,
  { views, board = 'ui/board', ...frame }: Options,
  note: Content,
): Node {
  const slots = soldierSlots('soldiers');
  const times = plainText('label_times', '', { size: 40, color: look.heading });
  const more = touchable('button_add', { w: 68, h: 72 }, sprite('icon', 'ui/plus', { w: 60, h: 62 }));
  const start = button('button_battle', {
    y: -310,
    w: 400,
    h: 104,
    color: 'yellow',
    text: 'ui.labelDungeonButtonBattleName',
    icon: 'icon/battle',
    size: 46,
  });
  const made = popFrame(
    name,
    { ...frame, w: 680, h: 810 },
    views({ slots, times, more, start }),
    sectionTitle('heading', 'ui.labelDungeonBt2', { y: 318 }),
    patch('lineup', board, { y: 92, w: 630, h: 392 }, slots),
    fitRow('note', { room: 600, y: -136 }, note),
    fitRow(
      'times',
      { room: 600, y: -204 },
      text('caption', 'ui.labelArenaRemainChallengeTimesName', { size: 32 }),
      times,
      more,
    ),
    start,
  );
  return nameForGuide(made, start);
}
