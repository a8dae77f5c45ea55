import { Component } from '../engine/component';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import type { FastScrollView } from '../ui/widgets/fast_scroll_view';
import type { QuestRuns } from './quest_runs';

/** A tab of the quest dialog, with a row for each series of quests. Quests that can be claimed come first. */
export abstract class QuestListUI extends Component {
  fastScrollView!: FastScrollView;

  protected abstract get model(): QuestRuns;
  /** The event that is emitted when a quest of this tab was claimed. */
  protected abstract readonly completed: string;

  override onLoad(): void {
    for (const { id } of Object.values(this.model.runs.config)) {
      this.fastScrollView.pushCell(id, 0, id);
    }
  }

  override onEnable(): void {
    sGGame.on(this.completed, this.refresh, this);
    sGGame.on(sGLocalModelEvent.dailyClear, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  protected refresh(): void {
    const { fastScrollView, model } = this;
    fastScrollView.clear(false);
    fastScrollView.cellDataList.sort(
      (a, b) => model.checkCommit(a.data) - model.checkCommit(b.data) || a.data - b.data,
    );
    fastScrollView.initPosition();
  }
}
