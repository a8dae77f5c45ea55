/*
 * Builds the popup that shows the current main quest with its progress, its reward and a button
 * that leads to the task. Texts and icon start empty, and `QuestMainPopUI` fills them through the
 * references it gets here.
 */
import { use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, look, patch, plainText, popFrame, progressBar } from '../../../ui/kit';
import { QuestMainPopUI } from '../../quest_main_pop_ui';

export default function mainTaskBottomPop(): Node {
  const desc = plainText('label_desc', '', { y: 168, w: 460, h: 50, size: 38 });
  const progress = plainText('label_progress', '', { w: 300, h: 36, size: 28, color: look.white });
  const bar = progressBar('progressBar', { y: 112, w: 360, h: 42 }, progress);
  const icon = sprite('icon', '', { y: -14, w: 130, h: 130 });
  const reward = plainText('label_reward', '', { y: -98, w: 440, h: 46, size: 34, color: look.heading });
  // The node is named `button_collect`, although this is the goto button and gives no reward.
  const goto = button('button_collect', { y: -196, w: 280, text: 'ui.labelGoto' });
  // The well reaches from y 74 down to -130, so it frames the icon and the reward, while the
  // description and the bar stay above it.
  const made = popFrame(
    'main_task_bottom_pop',
    { title: 'ui.labelMainTaskButtonName', w: 580, h: 580 },
    use(QuestMainPopUI, {
      questDescLabel: desc,
      questProgressLabel: progress,
      questProgressBar: bar,
      questRewardLabel: reward,
      questRewardSprite: icon,
      gotoButton: goto,
    }),
    patch('well', 'ui/well', { y: -28, w: 480, h: 204 }),
    desc,
    bar,
    icon,
    reward,
    goto,
  );
  return nameForGuide(made, goto);
}
