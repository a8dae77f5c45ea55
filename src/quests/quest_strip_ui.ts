/*
 * Keeps one list row in step with its quest while the row is enabled. The row takes its id from
 * the scroll cell, draws the quest with `showQuest` and leaves the button and the finished mark to
 * `showState` of the subclass. Progress events redraw the row in place, without changing the order
 * of the list.
 */
import { eConditionType } from '../data/quest_condition_type';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';
import type { Quest } from './quest';
import { sQuestConditionEvent } from './quest_event';
import { type QuestFace, showQuest } from './quest_face';

/** A quest in a list, with the button that claims its reward. `questStrip` creates the layout. */
export abstract class QuestStripUI extends Component implements QuestFace {
  questDescLabel!: Label;
  questProgressLabel!: Label;
  questProgressBar!: ProgressBar;
  questRewardSprite!: Sprite;
  questRewardFrame!: Sprite;
  questRewardCountLabel!: Label;
  questFragmentNode!: Node;
  commitButton!: Button;
  finishedNode!: Node;
  /** Text key of `commitButton`. */
  readonly commitText: string = 'ui.labelButtonReceiveName';
  /** The id that the list has given to this row. */
  protected id = 0;

  protected abstract get quest(): Quest | undefined;
  protected abstract showState(): void;
  protected abstract collect(): void;

  override onLoad(): void {
    this.commitButton.node.on('click', this.collect, this);
  }

  override onEnable(): void {
    // Has to come before `refresh`, so that the subclass can use the id in `quest` and
    // `showState`.
    this.id = this.getComponent(FastScrollViewCell)!.data;
    sGGame.on(sQuestConditionEvent.valueChanged, this.refreshFor, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    // Stops a reward picture that is still loading for this row.
    sGNode.targetOff(this);
  }

  protected refresh(): void {
    // Without a quest the old texts stay, but `showState` still runs.
    if (this.quest) showQuest(this, this.quest);
    this.showState();
  }

  private refreshFor(type: eConditionType): void {
    const condition = this.quest?.getConditionEntry();
    // The config holds the name of the condition type and the event its number, so the name is
    // looked up first. Rows with other conditions skip the redraw.
    if (condition && eConditionType[condition.conditionType] === type) this.refresh();
  }
}
