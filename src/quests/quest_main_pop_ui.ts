/*
 * Shows the current main quest with a button that leads to the place for it. The button is hidden
 * if `VMQuest` knows no such place.
 */
import type { Button } from '../engine/components/button';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { MainQuestView } from './main_quest_view';
import type { Quest } from './quest';
import { VMQuest } from './vm_quest';

/** The dialog with the current main quest. */
export class QuestMainPopUI extends MainQuestView {
  gotoButton!: Button;

  override onLoad(): void {
    this.gotoButton.node.on('click', this.goto, this);
  }

  protected onRefresh(quest?: Quest): void {
    if (quest) this.gotoButton.node.active = sGViewModel.getModule(VMQuest).hasGoto(quest);
    else sGNode.destoryNode(this.node);
  }

  private goto(): void {
    const { quest } = this;
    if (!quest) return;
    // `quest` was read beforehand, so the jump doesn't depend on the removed dialog.
    sGNode.destoryNode(this.node);
    sGViewModel.getModule(VMQuest).goto(quest);
  }
}
