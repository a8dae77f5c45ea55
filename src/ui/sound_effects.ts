/*
 * Plays short sounds and looped environment sounds through `host.audio`, and keeps the handles of
 * the running ones so that their volumes can follow the player's setting. Short sounds are queued
 * by path and started together by `playQueued`, while environment sounds count their holders.
 * Clips arrive through callbacks, so both kinds check after loading whether the sound is still
 * wanted.
 */
import { host, type PlayingSound } from '../engine/host';
import { sGLog } from '../framework/g_log';
import { loadClip } from './load_clip';

/** A playing sound, with its volume before the player's setting is applied. */
interface Heard {
  sound: PlayingSound;
  volume: number;
}

interface Environment {
  count: number;
  heard: Heard | null;
}

/** Plays short sounds and environment sounds. */
export class SoundEffects {
  private baseVolume = 0;
  private queued = new Map<string, number>();
  private playing = new Map<string, Set<Heard>>();
  private environments = new Map<string, Environment>();

  setBaseVolume(volume: number): void {
    this.baseVolume = volume;
    for (const heard of this.playing.values()) for (const each of heard) this.applyVolume(each);
    for (const { heard } of this.environments.values()) if (heard) this.applyVolume(heard);
  }

  queue(path: string, volume: number): void {
    // A path that is queued twice before `playQueued` plays once, with the last volume.
    this.queued.set(path, volume);
  }

  playQueued(): void {
    if (!this.queued.size) return;
    const queued = this.queued;
    this.queued = new Map();
    for (const [path, volume] of queued) this.play(path, volume);
  }

  /** Stops a short sound, also if it is still loading. */
  stop(path: string): void {
    this.queued.delete(path);
    for (const { sound } of this.playing.get(path) ?? []) sound.stop();
    this.playing.delete(path);
  }

  holdEnvironment(path: string): void {
    const environment = this.environments.get(path) ?? { count: 0, heard: null };
    this.environments.set(path, environment);
    if (environment.count++ || !path) return;
    loadClip(path, ({ info }) => {
      // All holders may have let go during loading. A release and a new hold in that time start a
      // second load, whose callback must not start a second loop.
      if (!environment.count || environment.heard) return;
      const sound = host.audio.play(info.pieces, { loop: true, volume: this.baseVolume });
      environment.heard = { sound, volume: 1 };
    });
  }

  /** Returns false if the environment sound isn't playing. */
  releaseEnvironment(path: string): boolean {
    const environment = this.environments.get(path);
    if (!environment?.count) {
      sGLog.error('stopEffectEnv error. audio not played.', path);
      return false;
    }
    if (--environment.count) return true;
    environment.heard?.sound.stop();
    environment.heard = null;
    return true;
  }

  private play(path: string, volume: number): void {
    // At volume 0 a short sound is dropped, whereas an environment sound starts silently and
    // becomes audible when the volume rises.
    if (!this.baseVolume) return;
    const same = this.playing.get(path) ?? new Set();
    this.playing.set(path, same);
    loadClip(path, ({ info }) => {
      // `stop` was called while the sound was loading.
      if (this.playing.get(path) !== same) return;
      // After three overlapping plays of one path at volume 1, the sounds are at 0.25, 0.5 and 1,
      // the newest being loudest.
      for (const earlier of same) {
        earlier.volume /= 2;
        this.applyVolume(earlier);
      }
      const heard = { volume } as Heard;
      heard.sound = host.audio.play(info.pieces, {
        volume: volume * this.baseVolume,
        ended: () => same.delete(heard),
      });
      same.add(heard);
    });
  }

  private applyVolume({ sound, volume }: Heard): void {
    sound.volume = volume * this.baseVolume;
  }
}
