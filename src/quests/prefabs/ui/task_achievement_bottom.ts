/*
 * Builds the achievements tab from three parts: a top row with the token counter and the total,
 * the token exchange, and the list of achievements. The list and the total belong to
 * `QuestAchievementUI`, while the exchange has its own component and works independently of them.
 */
import { currencyCounters } from '../../../economy/currency_counters';
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, fitRow, list, look, patch, plainText, progressBar, text } from '../../../ui/kit';
import { QuestAchievementUI } from '../../quest_achievement_ui';
import { QuestTokenRewardUI } from '../../quest_token_reward_ui';
import taskAchievementStrip from './task_achievement_strip';

/** The tab with the achievements and the exchange of quest tokens. */
export default function taskAchievementBottom(): Node {
  const total = plainText('label_total', '', { size: 34, color: look.heading });
  // The list covers y 199 to -455. The exchange above it ends at 214, so a taller exchange also
  // needs a shorter or lower list.
  const cells = list('scrollview', { y: -128, w: 616, h: 654, cell: taskAchievementStrip });
  return node(
    'task_achievement_bottom',
    {},
    use(QuestAchievementUI, { fastScrollView: cells, totalProgressLabel: total }),
    currencyCounters('currency', ['questToken'], { x: -176, y: 404 }),
    fitRow('total', { x: 200, y: 404, room: 200 }, sprite('icon', 'icon/trophy', { w: 58, h: 58 }), total),
    exchange(),
    cells,
  );
}

function exchange(): Node {
  const icon = sprite('icon', '', { x: -236, y: 8, w: 96, h: 96 });
  // Centred on the lower edge of the icon: 8 minus half of 96 is -40.
  const count = plainText('label_count', '', { x: -236, y: -40, w: 110, h: 32, size: 26, color: look.white });
  const progress = plainText('label_progress', '', { w: 250, h: 30, size: 24, color: look.white });
  const bar = progressBar('progressBar', { x: -24, y: -28, w: 296, h: 36, color: 'yellow' }, progress);
  const take = button('button_exchange', {
    x: 214,
    w: 150,
    h: 78,
    color: 'yellow',
    text: 'ui.labelButtonExchangeName',
    sound: 'reward',
  });
  // `QuestTokenRewardUI` sits on the panel itself. The progress label is not listed among the
  // children because it is already inside the bar. `patch` returns a component, so `.node` is
  // needed for the declared return type.
  return patch(
    'exchange',
    'ui/well',
    { y: 282, w: 612, h: 136 },
    use(QuestTokenRewardUI, {
      rewardIconSprite: icon,
      rewardCountLabel: count,
      priceProgressLabel: progress,
      priceProgressBar: bar,
      takeRewardButton: take,
    }),
    icon,
    count,
    text('info', 'ui.labelTaskExchangeInfo', { x: -24, y: 24, w: 300, h: 36, size: 24 }),
    bar,
    take,
  ).node;
}
