/*
 * Keeps a view in step with the current main quest. While the component is enabled, a completed
 * main quest, a changed stage or a changed condition leads to a refresh, which looks the quest up
 * again, fills the shared fields and then hands over to the subclass.
 */
import { sLocalStageEvent } from '../campaign/local_stage_event';
import { Component } from '../engine/component';
import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Sprite } from '../engine/components/sprite';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import { LocalQuest } from './local_quest';
import { LocalQuestMain } from './local_quest_main';
import type { Quest } from './quest';
import { sQuestEvent, sQuestMainEvent } from './quest_event';
import { type QuestFace, showQuest } from './quest_face';

/** Base class of the views that show the current main quest. */
export abstract class MainQuestView extends Component implements QuestFace {
  questDescLabel!: Label;
  questProgressLabel?: Label;
  questProgressBar?: ProgressBar;
  questRewardLabel!: Label;
  questRewardSprite!: Sprite;

  protected get quest(): Quest | undefined {
    const { localModel } = sGGame;
    return localModel.getModule(LocalQuest).getQuest(localModel.getModule(LocalQuestMain).getQuestMainID());
  }

  /**
   * The refresh at the end picks up whatever changed while the listeners were off.
   */
  override onEnable(): void {
    sGGame.on(sQuestMainEvent.completed, this.refresh, this);
    sGGame.on(sLocalStageEvent.currentStageChanged, this.refresh, this);
    sGGame.on(sQuestEvent.conditionChanged, this.refreshFor, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  refresh(): void {
    const { quest } = this;
    // Without a quest the fields keep their last contents, so `onRefresh` has to deal with
    // undefined.
    if (quest) showQuest(this, quest);
    this.onRefresh(quest);
  }

  /** `quest` is undefined when all main quests are done. */
  protected abstract onRefresh(quest?: Quest): void;

  private refreshFor(questID: number): void {
    // The event carries the id of whichever quest changed. Without a current quest no id matches.
    if (questID === this.quest?.entry.id) this.refresh();
  }
}
