import { type AudioId, sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Animation } from '../engine/components/animation';
import type { Button } from '../engine/components/button';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { picturesShown } from './pictures_shown';

const introClip = 'intro_animation_anim';
const endClip = 'intro_animation_end_anim';

/** The intro of a new game. */
export class Beginning extends Component {
  animation!: Animation;
  /** Covers the screen, and continues after the intro. */
  buttonClose!: Button;
  buttonSkip!: Button;
  /** Sounds of the intro that can last longer than it. */
  sounds: AudioId[] = [];
  private onEnd?: () => void;
  private isDue = false;

  /** `onEnd` opens the next view. The intro covers it until its pictures are loaded. */
  init(onEnd: () => void): void {
    this.onEnd = onEnd;
  }

  override onLoad(): void {
    this.buttonClose.node.active = false;
    this.buttonClose.node.on('click', () => this.leave('buttonClose'), this);
    this.buttonSkip.node.on('click', () => this.leave('buttonClick'), this);
  }

  override onDisable(): void {
    this.silence();
    sGUI.subCustomLoadingRef(endClip);
    this.animation.node.off('finished', undefined, this);
  }

  playAnimationStart(): void {
    this.isDue = true;
  }

  /** Starts the intro after the loading cover has closed, so that the player sees it from the start. */
  override update(): void {
    if (!this.isDue || sGUI.isLoading()) return;
    this.isDue = false;
    this.play(introClip, () => {
      this.buttonSkip.node.active = false;
      this.buttonClose.node.active = true;
    });
  }

  private leave(sound: AudioId): void {
    this.isDue = false;
    sGUI.addCustomLoadingRef(endClip);
    this.silence();
    sGAudio.playEffect(sAudioConfig.getEntry(sound));
    this.buttonClose.node.active = false;
    this.buttonSkip.node.active = false;
    this.animation.node.off('finished', undefined, this);
    const { current } = this.animation;
    // The closing animation starts from the last frame of the intro.
    if (current) current.time = current.duration;
    this.onEnd?.();
    void picturesShown().then(() => this.close());
  }

  private silence(): void {
    for (const id of this.sounds) sGAudio.stopEffect(sAudioConfig.config[id]);
  }

  private close(): void {
    if (this.isValid) this.play(endClip, () => sGNode.destoryNode(this.node));
  }

  private play(clip: string, onFinished: () => void): void {
    this.animation.node.off('finished', undefined, this);
    this.animation.node.once('finished', onFinished, this);
    this.animation.play(clip);
  }
}
