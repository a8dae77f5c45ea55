/*
 * Checks how music, effects and environment sounds start, fade, pause and stop. A fake audio
 * output records every sound in `heard`, in the order in which they start, and the player changes
 * these same objects, so a test reads the current state and volume from them. Time passes only
 * through `bench.frames`, at about 60 frames a second.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { sAudioConfig } from '../data/audio_config';
import { assets } from '../engine/assets';
import type { AudioOutput, PlayingSound } from '../engine/host';
import { sGTime } from '../framework/g_time';
import { GAudio } from './g_audio';
import { sGRes } from './g_res';

interface Heard extends PlayingSound {
  file: string;
  state: 'playing' | 'paused' | 'stopped';
}

const { gameBGM, battleBGM, buttonClick, cyclone } = sAudioConfig.config;
/**
 * The fake output identifies a sound by the last part of its path, so "a/b/main" would be recorded
 * as "main".
 */
const clip = (path: string) => ({ [path]: { pieces: [{ file: path.split('/').pop()!, seconds: 1 }] } });

let bench: Bench;
let heard: Heard[];
let audio: GAudio;

beforeEach(() => {
  bench = new Bench();
  heard = [];
  const play: AudioOutput['play'] = ([{ file }], options) => {
    const sound: Heard = {
      file,
      state: 'playing',
      hasStarted: true,
      volume: options?.volume ?? 1,
      pause: () => (sound.state = 'paused'),
      resume: () => (sound.state = 'playing'),
      stop: () => (sound.state = 'stopped'),
    };
    heard.push(sound);
    return sound;
  };
  bench.host.audio = { play, preload() {}, suspend() {}, resume() {} };
  const sounds = Object.assign(
    {},
    ...[gameBGM, battleBGM, buttonClick, cyclone].map((row) => clip(row.path)),
  );
  assets.register({ game: { sounds } });
  sGRes.setDefaultBundle('game', true);
  // The clock is shared by all tests and one of them sets it back. `init` remembers the current
  // time, so the reset has to come first.
  sGTime.resetStartTime();
  audio = new GAudio();
  audio.init();
});

/**
 * Goes by state, not volume: music that is muted by the setting still counts as playing.
 */
const playing = () => heard.filter((sound) => sound.state === 'playing').map((sound) => sound.file);

describe('music', () => {
  it('fades out within a second before the next piece starts', () => {
    audio.playMusic(gameBGM);
    // Music starts in the second update without a current piece, so three frames are enough.
    bench.frames(3);
    expect(playing()).toEqual(['main']);
    audio.playMusic(battleBGM);
    bench.frames(30);
    expect([playing(), heard[0].volume]).toEqual([['main'], expect.closeTo(0.5, 1)]);
    // After 65 frames in all, the fade has ended at about 60 and the next piece has waited its two
    // silent frames.
    bench.frames(35);
    expect([playing(), heard[0].state, heard[1].volume]).toEqual([['battle'], 'stopped', 1]);
  });

  it('ends without a fade if the player has not heard it yet', () => {
    audio.playMusic(gameBGM);
    bench.frames(3);
    Object.assign(heard[0], { hasStarted: false });
    audio.playMusic(battleBGM);
    expect(playing()).toEqual([]);
    bench.frames(3);
    expect(playing()).toEqual(['battle']);
  });

  it('is quieter while an environment sound plays', () => {
    audio.playMusic(gameBGM);
    audio.playEffectEnv();
    // This sound was never started, so stopping it must not end the quieter phase that the call
    // without a row began.
    audio.stopEffectEnv(cyclone);
    bench.frames(60);
    expect(heard[0].volume).toBeCloseTo(0.4);
    audio.stopEffectEnv();
    // The factor rises by 1 per second: 0.4 + 18/60 = 0.7.
    bench.frames(18);
    expect(heard[0].volume).toBeCloseTo(0.7, 1);
  });

  it('keeps its volume when the clock is set back', () => {
    audio.playMusic(gameBGM);
    bench.frames(3);
    audio.stopMusic();
    sGTime.resetStartTime(sGTime.timestamp() - 60_000);
    bench.frames(1);
    expect(heard[0].volume).toBeGreaterThan(0.9);
    // A negative time step would raise the fade above 1, so the upper limit matters as well.
    expect(heard[0].volume).toBeLessThanOrEqual(1);
  });

  it('stores the settings', () => {
    audio.playMusic(gameBGM);
    bench.frames(3);
    audio.musicEnable = false;
    audio.soundEnable = false;
    expect([playing(), heard[0].volume]).toEqual([['main'], 0]);
    const again = new GAudio();
    again.init();
    expect([again.musicEnable, again.soundEnable]).toEqual([false, false]);
  });
});

it('plays an effect once per frame, and makes an earlier one quieter', () => {
  audio.playEffect(buttonClick);
  audio.playEffect(buttonClick);
  audio.playEffect(buttonClick, 0.8);
  bench.frames();
  audio.playEffect(buttonClick);
  bench.frames();
  // The three requests of the first frame make one sound, which drops to 0.4 when the second
  // starts.
  expect(heard.map((sound) => sound.volume)).toEqual([0.4, 1]);
});

it('is silent from the first pause to the last resume, even after an extra resume', () => {
  audio.playMusic(gameBGM);
  bench.frames(3);
  // If this uncounted resume lowered the count to -1, the single resume after the two pauses would
  // already end the silence.
  audio.resume();
  audio.pause();
  audio.pause();
  audio.resume();
  audio.playEffect(buttonClick);
  bench.frames(2);
  expect(playing()).toEqual([]);
  audio.resume();
  bench.frames();
  expect([playing(), heard[0].volume]).toEqual([['main'], 1]);
});

it('repeats an environment sound until it was stopped as often as it was started', () => {
  audio.playEffectEnv(cyclone);
  audio.playEffectEnv(cyclone);
  audio.stopEffectEnv(cyclone);
  expect(playing()).toEqual(['cyclone']);
  audio.stopEffectEnv(cyclone);
  expect(playing()).toEqual([]);
});
