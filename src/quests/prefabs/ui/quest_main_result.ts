/*
 * Builds the dialog in which the player takes the reward of a completed main quest.
 * `QuestMainCompleteUI` receives the empty labels, the icon and the button and fills them in,
 * while the rays turn behind the reward.
 */
import { turning } from '../../../economy/reward_motion';
import { use } from '../../../engine/build';
import { playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, look, patch, plainText, popFrame } from '../../../ui/kit';
import { QuestMainCompleteUI } from '../../quest_main_complete_ui';

/** The dialog has no close button, because the player has to take the reward. */
export default function questMainResult(): Node {
  const desc = plainText('label_desc', '', { y: 156, w: 460, h: 50, size: 38 });
  const icon = sprite('icon', '', { y: 32, w: 150, h: 150 });
  const reward = plainText('label_reward', '', { y: -78, w: 440, h: 46, size: 34, color: look.heading });
  const collect = button('button_collect', {
    y: -190,
    w: 300,
    h: 100,
    text: 'ui.labelReceiveAirdrop',
    sound: 'reward',
  });
  // The rays share the icon's centre at y 32 and have to be moved with it. The well spans y 126 to
  // -110 around the icon and the reward, and the description begins just above it at 131.
  const made = popFrame(
    'quest_main_result',
    { title: 'ui.questMainResultBtName', w: 580, h: 580, close: false },
    use(QuestMainCompleteUI, {
      questDescLabel: desc,
      questRewardLabel: reward,
      questRewardSprite: icon,
      commitButton: collect,
    }),
    patch('well', 'ui/well', { y: 8, w: 480, h: 236 }),
    sprite('rays', 'ui/rays', { y: 32, w: 220, h: 220 }, playing(turning)),
    desc,
    icon,
    reward,
    collect,
  );
  // Gives the guide a name for the collect button, the one way on that this dialog offers.
  return nameForGuide(made, collect);
}
