/*
 * Builds the reset dialog that the towers share; the caller chooses the question and the concrete
 * TowerResetUI. That view gets the button, its icon and the floor label, fills in the floor name
 * when enabled, and runs the reset on a click.
 */
import { use } from '../engine/build';
import type { ConcreteComponentClass } from '../engine/component';
import type { Node } from '../engine/node';
import { button, fitRow, look, plainText, popFrame, text } from '../ui/kit';
import type { TowerResetUI } from './tower_reset_ui';

/** `message` is the text key of the question. */
export function towerResetDialog(
  name: string,
  message: string,
  view: ConcreteComponentClass<TowerResetUI>,
): Node {
  const floor = plainText('label_floor', '', { size: 40, color: look.good });
  // `way` gives the button the icon that is passed on as `reset.way`. The view uses it to show
  // whether the reset is free or costs a video.
  const reset = button('button_reset', {
    y: -146,
    w: 300,
    h: 104,
    color: 'yellow',
    text: 'ui.labelDungeonButtonCz',
    way: true,
  });
  return popFrame(
    name,
    { title: 'ui.labelDungeonBt4', w: 620, h: 480 },
    use(view, { confirmButton: reset, encourageIconUI: reset.way, currentLabel: floor }),
    fitRow('floor', { room: 540, y: 126 }, text('caption', 'ui.labelNowDungeonLayer', { size: 34 }), floor),
    text('message', message, { y: 14, w: 530, h: 150, size: 29, even: true }),
    reset,
  );
}
