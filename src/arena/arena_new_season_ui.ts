import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import { Animation } from '../engine/components';
import type { Figure } from '../engine/figure/figure';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { SpineController } from '../ui/widgets/spine_controller';
import { emblemOf } from './arena_look';
import { LocalArena } from './local_arena';

const busy = 'arena new season';

/** Plays an animation once after a new season has begun: the emblem changes from last season's to the first one. */
export class ArenaNewSeasonUI extends Component {
  divisionSpineNode?: Node;
  newSeasonSpine?: Figure;
  /** Parent of the page's buttons and of most labels. Its clip plays after the animation. */
  uiRoot?: Node;
  private isPlaying = false;

  override onEnable(): void {
    const arena = sGGame.localModel.getModule(LocalArena);
    const { divisionSpineNode: emblem, newSeasonSpine: spine, uiRoot } = this;
    if (arena.isNewSeasonShown() || !emblem || !spine || !uiRoot) {
      this.showPage();
      return;
    }
    arena.setNewSeasonShown();
    this.isPlaying = true;
    // Only blocks touches. The spinner would show after 100 seconds.
    sGUI.openLoading(busy, null, 100);
    emblem.active = false;
    uiRoot.active = false;
    const controller = sGNode.addUniqueComponent(spine.node, SpineController);
    controller.setEvent('trigger', () => {
      emblem.active = true;
    });
    controller.setCompleteListener(() => this.bringBack(uiRoot));
    const play = (loaded: Figure | null) => {
      const begun = loaded?.setAnimation(0, emblemOf(arena.getLastSeasonDivision()));
      if (begun) sGAudio.playEffect(sAudioConfig.config.summon);
      else this.end();
    };
    sGNode.setSpine(spine, 'spine/arena/season', undefined, undefined, play, this);
  }

  /** Also ends the animation if the player leaves early. */
  override onDisable(): void {
    sGNode.targetOff(this);
    this.end();
  }

  private bringBack(uiRoot: Node): void {
    this.showPage();
    if (uiRoot.getComponent(Animation)?.clips.length) sGNode.playAnimation(uiRoot, 0, () => this.end());
    else this.end();
  }

  private end(): void {
    if (!this.isPlaying) return;
    this.isPlaying = false;
    sGUI.closeLoading(busy);
    this.showPage();
  }

  private showPage(): void {
    if (this.newSeasonSpine) this.newSeasonSpine.node.active = false;
    if (this.uiRoot) this.uiRoot.active = true;
    if (this.divisionSpineNode) this.divisionSpineNode.active = true;
  }
}
