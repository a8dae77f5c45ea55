/*
 * Keeps the current main quest in view and lets the player act on it through one of two buttons.
 * Each refresh picks the button from the quest's state, and clicks are passed on to `VMQuest`.
 * Apart from that, `isPop` remembers whether the bar is raised, so that the two clips alternate.
 */
import { sAudioConfig } from '../data/audio_config';
import type { Animation } from '../engine/components/animation';
import type { Button } from '../engine/components/button';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGAudio } from '../ui/g_audio';
import { LocalQuestMain } from './local_quest_main';
import { MainQuestView } from './main_quest_view';
import type { Quest } from './quest';
import { VMQuest } from './vm_quest';

/** The bar with the current main quest. Its button opens the screen for the quest, or claims the reward. */
export class QuestMainUI extends MainQuestView {
  rootNode!: Node;
  completeButton!: Button;
  gotoButton!: Button;
  /** Has the clips "main_task_pop_anim" and "main_task_back_anim". */
  animation!: Animation;
  /** True while the bar is at its higher position. */
  private isPop = false;

  override onLoad(): void {
    this.completeButton.node.on('click', this.collect, this);
    this.gotoButton.node.on('click', this.goto, this);
  }

  override onEnable(): void {
    // The flag and the position are reset together. If only one were, the next clip would start
    // from the wrong height or be skipped.
    this.isPop = false;
    this.rootNode.y = 0;
    super.onEnable();
  }

  switchPopState(): void {
    if (this.isPop) this.playBackAnimation();
    else this.playPopAnimation();
  }

  playPopAnimation(): void {
    if (this.isPop) return;
    this.isPop = true;
    this.animation.play('main_task_pop_anim');
  }

  playBackAnimation(): void {
    if (!this.isPop) return;
    this.isPop = false;
    this.animation.play('main_task_back_anim');
  }

  protected onRefresh(quest?: Quest): void {
    this.rootNode.active = !!quest && sGGame.localModel.getModule(LocalQuestMain).isQuestMainOpen();
    if (!quest) return;
    const isCompleted = quest.isCompleted();
    // Exactly one button is active. At 3/10, a quest with a place to go shows `gotoButton`, and
    // one without shows `completeButton` disabled. At 10/10, `completeButton` can be pressed.
    const canGo = !isCompleted && sGViewModel.getModule(VMQuest).hasGoto(quest);
    this.gotoButton.node.active = canGo;
    this.completeButton.node.active = !canGo;
    this.completeButton.interactable = isCompleted;
  }

  private collect(): void {
    sGAudio.playEffect(sAudioConfig.config.completeQuestMain);
    sGViewModel.getModule(VMQuest).commitQuestMain();
  }

  private goto(): void {
    if (this.quest) sGViewModel.getModule(VMQuest).goto(this.quest);
  }
}
