import { type Content, give } from '../engine/build';
import type { Node } from '../engine/node';
import { button, look, plainText } from '../ui/kit';
import type { ActivityCellUI } from './activity_cell_ui';
import { questStrip, stripButton } from './quest_strip';

/** Hidden at first, because an offer is reported as soon as its button is visible. */
export const againFace = {
  color: 'yellow',
  text: 'ui.labelButtonReceiveAgainName',
  way: true,
  active: false,
} as const;

/** Layout of a quest in the list of an activity. */
export function activityStrip(name: string, view: ActivityCellUI, ...content: Content[]): Node {
  const again = button('button_receive_again', { ...stripButton, x: 208, w: 176, size: 27, ...againFace });
  const condition = plainText('label_condition', '', {
    x: -24,
    y: -34,
    w: 300,
    h: 32,
    size: 23,
    color: look.softInk,
    align: 'left',
  });
  give(view, { moreCollectButton: again, conditionLabel: condition });
  return questStrip(name, view, again, condition, content);
}
