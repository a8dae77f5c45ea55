/*
 * Builds the node tree of one quest row and hands its parts to the view that fills them. The view
 * supplies the button's text key while the row is built, and later receives quest data through the
 * fields assigned here. Callers can append further content to the common layout.
 */
import { type Content, give, node, use } from '../engine/build';
import { sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { button, look, patch, plainText, progressBar, text } from '../ui/kit';
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';
import type { QuestStripUI } from './quest_strip_ui';

/** Position and size of a row's buttons. */
export const stripButton = { x: 214, w: 150, h: 78 };

/** Layout of a quest in a list: the reward, the goal with its progress, and the button that claims the reward. */
export function questStrip(name: string, view: QuestStripUI, ...content: Content[]): Node {
  // Starts hidden, because `showQuest` activates the frame only once the picture has arrived and
  // the quality is above 1.
  const frame = patch('frame', 'ui/quality1', { x: -242, y: 10, w: 96, h: 96, active: false });
  const icon = sprite('icon', '', { x: -242, y: 12, w: 84, h: 84 });
  const fragment = sprite('fragment', 'ui/fragment', { x: -280, y: 42, w: 42, h: 42, active: false });
  const count = plainText('label_count', '', { x: -242, y: -41, w: 110, h: 30, size: 26, color: look.white });
  const desc = plainText('label_desc', '', { x: -24, y: 22, w: 296, h: 60, size: 27, align: 'left' });
  const progress = plainText('label_progress', '', { w: 250, h: 30, size: 24, color: look.white });
  // The label is passed into the bar, so it isn't listed again among the row's children.
  const bar = progressBar('progressBar', { x: -28, y: -34, w: 288, h: 34 }, progress);
  const collect = button('button_receive', {
    ...stripButton,
    text: view.commitText,
    sound: 'reward',
  });
  // Shares the button's x, so the two overlap if both are active.
  const finished = sprite(
    'finished',
    'ui/done',
    { x: stripButton.x, y: 12, w: 64, h: 64 },
    text('label', 'ui.labelReceivedTips', { y: -50, w: 140, h: 30, size: 24, color: look.good }),
  );
  give(view, {
    questDescLabel: desc,
    questProgressLabel: progress,
    questProgressBar: bar,
    questRewardSprite: icon,
    questRewardFrame: frame,
    questRewardCountLabel: count,
    questFragmentNode: fragment.node,
    commitButton: collect,
    finishedNode: finished.node,
  });
  // `FastScrollViewCell` has to be on the same node as the view, because `QuestStripUI.onEnable`
  // reads the row's id from it.
  return node(
    name,
    { w: 616, h: 140 },
    use(FastScrollViewCell),
    view,
    patch('back', 'ui/sheet', { w: 612, h: 130 }),
    frame,
    icon,
    fragment,
    count,
    desc,
    bar,
    collect,
    finished,
    content,
  );
}
