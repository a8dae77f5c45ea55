import { node, use } from '../engine/build';
import { sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { button, look, patch, plainText, progressBar, text } from '../ui/kit';
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';
import { QuestCellUI } from './quest_cell_ui';
import type { QuestRuns } from './quest_runs';

/** A row of the quest dialog, for the runs of one model. */
export function questStrip(name: string, owner: abstract new () => QuestRuns): Node {
  const icon = sprite('icon', '', { x: -242, y: 8, w: 92, h: 92 });
  const count = plainText('label_count', '', { x: -242, y: -38, w: 110, h: 32, size: 26, color: look.white });
  const desc = plainText('label_desc', '', { x: -24, y: 22, w: 296, h: 60, size: 27, align: 'left' });
  const progress = plainText('label_progress', '', { w: 250, h: 30, size: 24, color: look.white });
  const bar = progressBar('progressBar', { x: -28, y: -34, w: 288, h: 34 }, progress);
  const collect = button('button_receive', {
    x: 214,
    w: 150,
    h: 78,
    text: 'ui.labelButtonReceiveName',
    sound: 'reward',
  });
  const finished = sprite(
    'finished',
    'ui/done',
    { x: 214, y: 12, w: 64, h: 64 },
    text('label', 'ui.labelReceivedTips', { y: -50, w: 140, h: 30, size: 24, color: look.good }),
  );
  return node(
    name,
    { w: 616, h: 140 },
    use(FastScrollViewCell),
    use(QuestCellUI, {
      owner,
      questDescLabel: desc,
      questProgressLabel: progress,
      questProgressBar: bar,
      questRewardSprite: icon,
      questRewardCountLabel: count,
      commitButton: collect,
      finishedNode: finished.node,
    }),
    patch('back', 'ui/sheet', { w: 612, h: 130 }),
    icon,
    count,
    desc,
    bar,
    collect,
    finished,
  );
}
