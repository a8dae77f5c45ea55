import { RewardList } from '../economy/reward_list';
import { getCount, getFrame, getIcon, getQuality, isFragment } from '../economy/reward_look';
import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import type { Quest } from './quest';
import { VMQuest } from './vm_quest';

/** The nodes in which a view shows a quest. */
export interface QuestFace {
  questDescLabel: Label;
  questProgressLabel?: Label;
  questProgressBar?: ProgressBar;
  questRewardSprite: Sprite;
  /** A frame in the colour of the reward's quality. */
  questRewardFrame?: Sprite;
  /** Shows the name and the count of the reward. */
  questRewardLabel?: Label;
  /** Shows only the count. */
  questRewardCountLabel?: Label;
  /** Visible when the reward is fragments. */
  questFragmentNode?: Node;
}

/** Shows a quest in the nodes of `view`. `sGNode.targetOff(view)` cancels the loading of the reward's picture. */
export function showQuest(view: QuestFace & object, quest: Quest): void {
  const texts = sGViewModel.getModule(VMQuest);
  const reward = RewardList.createFromString(quest.entry.reward).getReward(0);
  view.questDescLabel.text = texts.getQuestDesc(quest);
  if (view.questProgressLabel) view.questProgressLabel.text = quest.getProgressString();
  if (view.questProgressBar) view.questProgressBar.progress = quest.getProgress();
  if (view.questRewardLabel) view.questRewardLabel.text = texts.getQuestReward(quest);
  if (!reward) return;
  const { type, id, count } = reward;
  const { questRewardFrame: frame } = view;
  if (frame) frame.frame = `ui/quality${getFrame(type, id)}`;
  // The frame appears together with the picture.
  const showFrame = (picture: Sprite | null) => {
    if (frame) frame.node.active = !!picture && getQuality(type, id) > 1;
  };
  showFrame(null);
  sGNode.setSprite(view.questRewardSprite, getIcon(type, id), showFrame, view);
  if (view.questFragmentNode) view.questFragmentNode.active = isFragment(type);
  if (view.questRewardCountLabel) view.questRewardCountLabel.text = getCount(type, count);
}
