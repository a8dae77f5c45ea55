/*
 * Plays the victory sound when it is enabled and offers the reward of the current main quest. A
 * click commits the quest through `VMQuest` and then removes the dialog.
 */
import { sAudioConfig } from '../data/audio_config';
import type { Button } from '../engine/components/button';
import { sGViewModel } from '../framework/g_view_model';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { MainQuestView } from './main_quest_view';
import type { Quest } from './quest';
import { VMQuest } from './vm_quest';

/** The dialog in which the player claims a completed main quest. */
export class QuestMainCompleteUI extends MainQuestView {
  commitButton!: Button;

  override onLoad(): void {
    this.commitButton.node.on('click', this.collect, this);
  }

  override onEnable(): void {
    super.onEnable();
    sGAudio.playEffect(sAudioConfig.config.victory);
  }

  /**
   * Without a main quest there is nothing left to claim, so the dialog removes itself.
   */
  protected onRefresh(quest?: Quest): void {
    if (!quest) sGNode.destoryNode(this.node);
  }

  private collect(): void {
    sGViewModel.getModule(VMQuest).commitQuestMain();
    sGNode.destoryNode(this.node);
  }
}
