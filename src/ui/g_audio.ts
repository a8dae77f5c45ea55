import { type AudioRow, sAudioConfig } from '../data/audio_config';
import { AudioClip } from '../engine/assets';
import { director, directorEvent } from '../engine/director';
import { host } from '../engine/host';
import { sGLog } from '../framework/g_log';
import { sGTime } from '../framework/g_time';
import { Ducking, MusicPlayer } from './g_music';
import { sGRes } from './g_res';
import { loadClip } from './load_clip';
import { SoundEffects } from './sound_effects';

const storageKeys = { music: 'musicOpened', sound: 'soundOpened' };

/**
 * Plays all sounds: one piece of music at a time, short effects, and environment sounds, which make the music quieter.
 * The methods that play something take a row of the sound table. Without a row, nothing is played.
 */
export class GAudio {
  private readonly ducking = new Ducking();
  private readonly music = new MusicPlayer(this.ducking);
  private readonly effects = new SoundEffects();
  private musicOn = true;
  private soundOn = true;
  private pauseCount = 0;
  private lastClock = 0;
  private inited = false;
  /** Increases with every request for music, so that a slow load can't replace a later request. */
  private musicRequest = 0;

  init(): void {
    this.musicEnable = host.storage.getItem(storageKeys.music) !== 'false';
    this.soundEnable = host.storage.getItem(storageKeys.sound) !== 'false';
    this.lastClock = sGTime.timestamp();
    if (this.inited) return;
    this.inited = true;
    director.on(directorEvent.beforeUpdate, this.update, this);
  }

  /** The player's setting. While it is off, the music continues silently. */
  get musicEnable(): boolean {
    return this.musicOn;
  }
  set musicEnable(on: boolean) {
    this.musicOn = on;
    this.music.setBaseVolume(on ? 1 : 0);
    host.storage.setItem(storageKeys.music, String(on));
  }

  get soundEnable(): boolean {
    return this.soundOn;
  }
  set soundEnable(on: boolean) {
    this.soundOn = on;
    this.applySoundVolume();
    host.storage.setItem(storageKeys.sound, String(on));
  }

  /** Fades out the current music and then starts the new one. */
  playMusic(row: AudioRow | null | undefined): void {
    this.stopMusic();
    if (!row?.path) return;
    const request = this.musicRequest;
    loadClip(row.path, (clip) => {
      if (request !== this.musicRequest) return;
      this.music.setNext(clip);
      sGLog.info('### setNextMusicAsset', row.id);
    });
  }

  stopMusic(): void {
    this.musicRequest++;
    this.music.fadeOut();
  }

  /** Starts in the next frame. Several requests for the same sound in one frame play it once. */
  playEffect(row: AudioRow | null | undefined, volume = 1): void {
    if (this.soundOn && row?.path) this.effects.queue(row.path, volume);
  }

  /** Stops a sound that `playEffect` has started. */
  stopEffect(row: AudioRow): void {
    this.effects.stop(row.path);
  }

  /** Repeats an environment sound and makes the music quieter until it is stopped. Without a row, plays no sound. */
  playEffectEnv(row?: AudioRow | null): void {
    this.ducking.count++;
    this.effects.holdEnvironment(row?.path ?? '');
  }

  stopEffectEnv(row?: AudioRow | null): void {
    if (this.effects.releaseEnvironment(row?.path ?? '')) this.ducking.count--;
  }

  /** Pauses the music and mutes all other sounds, until `resume` has been called as often as `pause`. */
  pause(): void {
    if (++this.pauseCount > 1) return;
    this.music.pause();
    this.applySoundVolume();
  }

  resume(): void {
    this.pauseCount = Math.max(0, this.pauseCount - 1);
    if (this.pauseCount) return;
    this.music.resume();
    this.applySoundVolume();
  }

  async preloadAllEffects(): Promise<void> {
    sGLog.info('preloadAllEffects begin');
    const rows = Object.values(sAudioConfig.getAll()).filter((row) => row.type === 'soundEffect');
    const loads = rows.map((row) => sGRes.preloadRes(row.path, AudioClip, true));
    sGLog.info('preloadAllEffects waiting...');
    await Promise.all(loads);
    sGLog.info('preloadAllEffects end');
  }

  private applySoundVolume(): void {
    this.effects.setBaseVolume(this.soundOn && !this.pauseCount ? 1 : 0);
  }

  private update(): void {
    const now = sGTime.timestamp();
    // The difference is negative if the clock was set back.
    const dt = Math.max(0, now - this.lastClock) / 1000;
    this.lastClock = now;
    this.ducking.update(dt);
    this.music.update(dt);
    this.effects.playQueued();
  }
}

export const sGAudio = new GAudio();
