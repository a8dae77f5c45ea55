/*
 * Connects a row of the quest dialog to the model that owns its series.
 */
import { VMReward } from '../economy/vm_reward';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { LocalQuest } from './local_quest';
import type { Quest } from './quest';
import type { QuestRuns } from './quest_runs';
import { QuestStripUI } from './quest_strip_ui';

/** A row of the quest dialog. It shows the current quest of one series. */
export class QuestCellUI extends QuestStripUI {
  /** Class of the model that owns the series. */
  owner!: abstract new () => QuestRuns;

  private get model(): QuestRuns {
    return sGGame.localModel.getModule(this.owner);
  }

  protected get quest(): Quest | undefined {
    // A series without a record falls back to quest id 0.
    return sGGame.localModel.getModule(LocalQuest).getQuest(this.model.getRecord(this.id)?.questID ?? 0);
  }

  protected showState(): void {
    const isDone = !!this.model.getRecord(this.id)?.isDone;
    this.finishedNode.active = isDone;
    this.commitButton.node.active = !isDone;
    // `checkCommit` returns 0 when the reward can be taken, so any other code disables the button.
    this.commitButton.interactable = !this.model.checkCommit(this.id);
  }

  protected collect(): void {
    // Read before the commit, because the getter follows the record, which may point to the next
    // quest afterwards. The rewards are in `paid` of the claimed quest.
    const { quest } = this;
    const code = this.model.commit(this.id);
    this.refresh();
    if (!code) sGViewModel.getModule(VMReward).openRewardResult(quest!.paid);
  }
}
