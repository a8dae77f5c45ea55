/*
 * Checks the clips against the sound table and against limits of volume, then the loops of the
 * synthesizer and the notes of three themes. The clips are loaded once into a map from path to
 * clip, which the tests of single sounds and of the battle mix share. The loop tests work on a
 * short song of their own, which is rendered while the tests are collected. The theme tests read
 * the notes and render no sound.
 */
import { describe, expect, it } from 'vitest';
import { sAudioConfig } from '../../src/data/audio_config';
import { loadClips } from '../pipeline/clips';
import { encode, secondsOf } from '../pipeline/mp3';
import { lead, overlap, splitMusic } from '../pipeline/pieces';
import { battleTheme } from './clips/battle';
import { beginningTheme } from './clips/beginning';
import { mainTheme } from './clips/main';
import { bass, kalimba } from './synth/instruments';
import { loudest, loudness } from './synth/measure';
import { Song } from './synth/song';
import { rate, type Samples } from './synth/sound';

/**
 * Awaited at the top level, because `it.each` below needs the paths before any test runs. If two
 * files had the same path, the later one would win.
 */
const clips = Object.assign({}, ...(await loadClips()).map((file) => file.clips));
const highest = (sound: Samples) => sound.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0);

it('has exactly one clip for each path of the sound table', () => {
  // A set, because several rows may share a path, while a clip exists once per path.
  const needed = new Set(Object.values(sAudioConfig.getAll()).map((row) => row.path));
  expect(Object.keys(clips).sort()).toEqual([...needed].sort());
});

it.each(Object.keys(clips).filter((path) => path.startsWith('audio/sound/')))(
  '%s has a good volume, and starts and ends with silence',
  (path) => {
    const sound: Samples = clips[path].make();
    expect(loudest(sound)).toBeGreaterThan(-25);
    expect(loudest(sound)).toBeLessThan(-13);
    expect(highest(sound)).toBeLessThan(0.9);
    expect(highest(sound.subarray(0, 8))).toBeLessThan(0.01);
    expect(highest(sound.subarray(-8))).toBeLessThan(0.001);
  },
);

it('makes the warning and all sounds of soldiers audible over the battle music on a phone', () => {
  // The music is taken at 0.4 of its amplitude, which is about 8 dB lower.
  const musicVolume = 20 * Math.log10(0.4);
  const music = loudness(clips['audio/music/battle'].make()) + musicVolume;
  const battleSounds = Object.keys(clips).filter((path) => /soldier\/|warning/.test(path));
  // A sound must be at least 7 dB louder than the music. Its loudest moment is compared with the
  // mean of the music, because short sounds are noticed by their peak.
  const inaudible = battleSounds.filter((path) => loudest(clips[path].make()) < music + 7);
  expect(inaudible).toEqual([]);
});

describe('a loop', () => {
  const song = new Song({ tempo: 120, bars: 1, loop: true });
  song.chords(0, 'C');
  song.tune({ name: 'thumbs', play: kalimba }, 0, 'c5! e5 g5 c6!');
  song.accompany({ name: 'deep', play: bass }, 0, 1, 'e2', 'r - - r');
  const sound = song.finish({ loudness: -14 });

  it('continues at its start without a click', () => {
    // Puts the last quarter of a second before the first one, as a player that repeats the loop
    // would. The seam is then at index `rate / 4`.
    const twice = Float32Array.of(...sound.subarray(-rate / 4), ...sound.subarray(0, rate / 4));
    // The fourth difference of five neighboring samples. It is 0 on a smooth cubic curve and large
    // at a jump, so a click stands out even when the music is loud.
    const bend = (i: number) =>
      Math.abs(twice[i - 2]! - 4 * twice[i - 1]! + 6 * twice[i]! - 4 * twice[i + 1]! + twice[i + 2]!);
    const most = (from: number, to: number) =>
      Math.max(...Array.from({ length: to - from }, (_, i) => bend(from + i)));
    // `bend` reads two samples on each side, so the places within 3 of the seam include all that
    // cross it. They are left out of `elsewhere`.
    const seam = rate / 4;
    const elsewhere = Math.max(most(seam - 400, seam - 3), most(seam + 3, seam + 400));
    expect(most(seam - 3, seam + 3)).toBeLessThanOrEqual(elsewhere);
  });

  it('sounds the same when its pieces are played one after another', async () => {
    // Room for two rounds, and for the tail of the last piece, which reaches beyond them.
    const played = new Float32Array(3 * sound.length);
    let start = 0;
    for (const piece of [0, 1].flatMap(() => splitMusic(sound, 3))) {
      for (const [i, sample] of piece.entries()) played[start + i]! += sample;
      // The next piece starts `overlap` seconds before the encoded end of this one. Samples are
      // added above, so that the overlapping parts sum up.
      start += Math.round((secondsOf(await encode(piece, 7.8)) - overlap) * rate);
    }
    expect(start).toBe(2 * sound.length);
    // The loop begins `lead` seconds into the playback, so index 0 here is compared with the first
    // sample of `sound`.
    const differences = played
      .subarray(lead * rate, 2 * sound.length)
      .map((sample, i) => sample - sound[i % sound.length]!);
    expect(highest(differences)).toBeLessThan(1e-6);
  });
});

it.each([mainTheme, battleTheme, beginningTheme])('%o has no dissonant notes at the same time', (theme) => {
  const { notes } = theme();
  // Pairs whose tones are 1, 13 or 25 apart clash, but 11 is allowed. Requiring `high` to be above
  // `low` reports each pair once.
  const clashes = notes.flatMap((low) =>
    notes
      .filter((high) => high.tone > low.tone && (high.tone - low.tone) % 12 === 1)
      .filter((high) => {
        // Negative when the notes don't meet. A note from beat 0 to 2 and one from 1.5 to 2.5
        // share 0.5 beats, which already counts.
        const together = Math.min(low.at + low.length, high.at + high.length) - Math.max(low.at, high.at);
        return together >= 0.5;
      })
      .map((high) => `beat ${Math.max(low.at, high.at)}: ${low.part} and ${high.part}`),
  );
  expect(clashes).toEqual([]);
});
