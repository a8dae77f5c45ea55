import { Component } from '../engine/component';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import type { FastScrollView } from '../ui/widgets/fast_scroll_view';
import type { QuestRuns } from './quest_runs';

/** A tab of the quest dialog, with a row for each listed series of quests. Quests that can be claimed come first. */
export abstract class QuestListUI extends Component {
  fastScrollView!: FastScrollView;

  protected abstract get model(): QuestRuns;
  /** The event that is emitted when a quest of this tab was claimed. */
  protected abstract readonly completed: string;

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
    const rows = Object.values(model.runs.config).filter(({ id }) => model.isListed(id));
    rows.sort((a, b) => model.checkCommit(a.id) - model.checkCommit(b.id) || a.id - b.id);
    fastScrollView.clear(true);
    for (const { id } of rows) fastScrollView.pushCell(id, 0, id);
    fastScrollView.initPosition();
  }
}
