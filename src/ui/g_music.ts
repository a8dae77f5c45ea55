import type { AudioClip } from '../engine/assets';
import { host, type PlayingSound } from '../engine/host';
import { clamp } from '../engine/math';
import { sGLog } from '../framework/g_log';

/** Volume of the music while an environment sound plays, 0 to 1. */
const ducked = 0.4;

/** Makes the music quieter while an environment sound plays. `factor` changes gradually. */
export class Ducking {
  count = 0;
  factor = 1;

  update(dt: number): void {
    this.factor = clamp(this.factor + (this.count > 0 ? -dt : dt), ducked, 1);
  }
}

/** Plays one piece of music at a time. */
export class MusicPlayer {
  private playing: PlayingSound | null = null;
  /** Path of the current music. */
  private musicID = '';
  private next: AudioClip | null = null;
  /** Number of frames without music since `next` was set. */
  private silentFrames = 0;
  private stopping = false;
  private fade = 1;
  private baseVolume = 0;
  private paused = false;

  constructor(private readonly ducking: Ducking) {}

  setBaseVolume(volume: number): void {
    this.baseVolume = volume;
    this.report('set musicEnable');
    this.applyVolume();
  }

  setNext(clip: AudioClip): void {
    this.next = clip;
  }

  /** Fades out the music within a second, and cancels the next one. */
  fadeOut(): void {
    this.next = null;
    this.silentFrames = 0;
    if (!this.playing) return;
    this.report('stopMusic');
    // Browsers play nothing before the first tap. If that tap changes the music, the old piece hasn't started yet.
    if (this.playing.hasStarted) this.stopping = true;
    else this.end();
  }

  pause(): void {
    this.paused = true;
    this.playing?.pause();
    this.applyVolume();
    this.report('pause');
  }

  resume(): void {
    this.paused = false;
    this.playing?.resume();
    this.applyVolume();
    this.report('resume');
  }

  update(dt: number): void {
    if (!this.playing && this.next && ++this.silentFrames >= 2) this.begin(this.next);
    if (this.playing && this.stopping) {
      this.fade = Math.max(0, this.fade - dt);
      if (!this.fade) this.end();
    }
    this.applyVolume();
  }

  private get volume(): number {
    return this.paused ? 0 : this.fade * this.ducking.factor * this.baseVolume;
  }

  private begin(clip: AudioClip): void {
    this.playing = host.audio.play(clip.info.pieces, { loop: true, volume: this.volume });
    if (this.paused) this.playing.pause();
    this.musicID = clip.path;
    this.next = null;
    this.silentFrames = 0;
    this.report('_playNextMusic');
  }

  private end(): void {
    this.report('_stopMusicImmediately');
    this.playing?.stop();
    this.playing = null;
    this.stopping = false;
    this.fade = 1;
  }

  private applyVolume(): void {
    if (this.playing && this.playing.volume !== this.volume) this.playing.volume = this.volume;
  }

  private report(what: string): void {
    if (this.playing) sGLog.info(`### ${what} musicID:`, this.musicID, 'volume:', this.volume);
  }
}
