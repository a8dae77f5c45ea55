import { RewardList } from '../economy/reward_list';
import { VMReward } from '../economy/vm_reward';
import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Sprite } from '../engine/components/sprite';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import type { Quest } from './quest';
import { VMQuest } from './vm_quest';

/** Where a view shows a quest; each has the parts that it needs. */
export interface QuestFace {
  questDescLabel: Label;
  questProgressLabel?: Label;
  questProgressBar?: ProgressBar;
  questRewardLabel: Label;
  questRewardSprite: Sprite;
}

/** The view is the owner of the picture's request. */
export function showQuest(face: QuestFace & object, quest: Quest): void {
  const texts = sGViewModel.getModule(VMQuest);
  face.questDescLabel.text = texts.getQuestDesc(quest);
  face.questRewardLabel.text = texts.getQuestReward(quest);
  if (face.questProgressLabel) face.questProgressLabel.text = quest.getProgressString();
  if (face.questProgressBar) face.questProgressBar.progress = quest.getProgress();
  const reward = RewardList.createFromString(quest.entry.reward).getReward(0);
  const icon = reward ? sGViewModel.getModule(VMReward).getIcon(reward.type, reward.id) : '';
  sGNode.setSprite(face.questRewardSprite, icon, face);
}
