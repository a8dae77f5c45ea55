import { eConditionType } from '../data/quest_condition_type';
import { RewardList } from '../economy/reward_list';
import { VMReward } from '../economy/vm_reward';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';
import { LocalQuest } from './local_quest';
import type { Quest } from './quest';
import { sQuestConditionEvent } from './quest_event';
import { type QuestFace, showQuest } from './quest_face';
import type { QuestRuns } from './quest_runs';

/** A row of the quest dialog: the present quest of one run. */
export class QuestCellUI extends Component implements QuestFace {
  questDescLabel!: Label;
  questProgressLabel!: Label;
  questProgressBar!: ProgressBar;
  questRewardSprite!: Sprite;
  questRewardCountLabel!: Label;
  commitButton!: Button;
  finishedNode!: Node;
  /** Class of the model that owns the run. */
  owner!: abstract new () => QuestRuns;
  /** Of the run. */
  private id = 0;

  override onLoad(): void {
    this.commitButton.node.on('click', this.collect, this);
  }

  override onEnable(): void {
    this.id = this.getComponent(FastScrollViewCell)!.data;
    sGGame.on(sQuestConditionEvent.valueChanged, this.refreshFor, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private get model(): QuestRuns {
    return sGGame.localModel.getModule(this.owner);
  }

  private get quest(): Quest | undefined {
    return sGGame.localModel.getModule(LocalQuest).getQuest(this.model.getRecord(this.id)?.questID ?? 0);
  }

  private refresh(): void {
    const { quest } = this;
    if (quest) showQuest(this, quest);
    const isDone = !!this.model.getRecord(this.id)?.isDone;
    this.finishedNode.active = isDone;
    this.commitButton.node.active = !isDone;
    this.commitButton.interactable = !this.model.checkCommit(this.id);
  }

  private refreshFor(type: eConditionType): void {
    const condition = this.quest?.getConditionEntry();
    if (condition && eConditionType[condition.conditionType] === type) this.refresh();
  }

  private collect(): void {
    const reward = RewardList.createFromString(this.model.getReward(this.id));
    const code = this.model.commit(this.id);
    this.refresh();
    if (!code) sGViewModel.getModule(VMReward).openRewardResult(reward);
  }
}
