import { node, use } from '../engine/build';
import { type Clip, clips, sprite, track, Widget } from '../engine/components';
import type { Node } from '../engine/node';
import { nameForGuide } from '../ui/g_global_node';
import { badge, button, look, patch, plainText, progressBar } from '../ui/kit';
import { QuestMainUI } from './quest_main_ui';

/** Height of the main view's tab bar. The quest bar is directly above it. */
const tabsHeight = 140;
const size = { w: 704, h: 88 };

/** Moves the bar between its normal position (0) and a higher one. */
const lift = (name: string, from: number, to: number): Clip => ({
  name,
  tracks: [track('', 'y', [0, from, 'backOut'], [0.25, to])],
});

/** Layout of the bar with the current main quest. Pages add it in front of their other nodes at the bottom. */
export function mainQuestBar(): Node {
  const desc = plainText('label_desc', '', { x: -57, y: 20, w: 424, h: 36, size: 28, align: 'left' });
  const progress = plainText('label_progress', '', { w: 130, h: 26, size: 22, color: look.white });
  const bar = progressBar('progressBar', { x: -195, y: -18, w: 148, h: 30 }, progress);
  const reward = plainText('label_reward', '', {
    x: 26,
    y: -18,
    w: 258,
    h: 32,
    size: 24,
    color: look.heading,
    align: 'left',
  });
  const icon = sprite('icon', '', { x: -307, w: 74, h: 74 });
  const place = { x: 254, y: 1, w: 180, h: 66, size: 30 };
  const receive = button(
    'button_receive',
    { ...place, color: 'yellow', text: 'ui.labelButtonJsReceiveName', sound: 'reward' },
    badge('reddot', { x: 84, y: 26, scale: 0.8, active: true }),
  );
  const goto = button('button_goto', { ...place, text: 'ui.labelGoto' });
  const anim = clips(lift('main_task_pop_anim', 0, 18), lift('main_task_back_anim', 18, 0));
  const body = patch('node_quest_main', 'ui/sheet', size, anim, icon, desc, bar, reward, receive, goto);
  nameForGuide(body, body, receive, goto);
  return node(
    'quest_main',
    size,
    use(Widget, { bottom: tabsHeight - 2, horizontalCenter: 0 }),
    use(QuestMainUI, {
      rootNode: body.node,
      questDescLabel: desc,
      questProgressLabel: progress,
      questProgressBar: bar,
      questRewardLabel: reward,
      questRewardSprite: icon,
      completeButton: receive,
      gotoButton: goto,
      animation: anim,
    }),
    body,
  );
}
