import type { LocalRewardResult } from '../economy/local_reward_result';
import { VMReward } from '../economy/vm_reward';
import { Component } from '../engine/component';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import type { FastScrollView } from '../ui/widgets/fast_scroll_view';
import type { QuestClaims } from './quest_claims';
import { sQuestEvent } from './quest_event';

/** The list with the quests of an activity. It also opens the dialog for each reward that the player takes. */
export abstract class QuestClaimsUI extends Component {
  fastScrollView!: FastScrollView;

  protected abstract get model(): QuestClaims;

  override onEnable(): void {
    const events = [...Object.values(this.model.plan.events), sQuestEvent.commit];
    for (const event of events) sGGame.on(event, this.showReward, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  /** Quests with a reward come first. Quests whose reward can't be taken again come last. */
  protected refresh(): void {
    const { model, fastScrollView } = this;
    const orderOf = (id: number) =>
      model.checkCommitQuest(id) * 2 + (model.getQuestRecord(id).isAdCollected ? 1 : 0);
    const ids = Object.keys(model.getActiveQuestRecordDic()).map(Number);
    ids.sort((a, b) => orderOf(a) - orderOf(b) || a - b);
    fastScrollView.clear(true);
    for (const id of ids) fastScrollView.pushCell(id, 0, id);
    fastScrollView.initPosition();
  }

  private showReward({ rewardList }: LocalRewardResult): void {
    this.refresh();
    sGViewModel.getModule(VMReward).openRewardResult(rewardList);
  }
}
