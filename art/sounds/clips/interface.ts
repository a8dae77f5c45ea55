/**
 * Sounds of buttons, dialogs and rewards. Their tones are c, d, e, g and a, which fit the music that plays at the same
 * time.
 */

import { seededRandom } from '../../../src/engine/seeded_random';
import type { Clips } from '../clip';
import { clap, handHigh, handLow, handSlap, shaker, tom, warDrum, woodblock } from '../synth/drums';
import { biquad, sweep } from '../synth/filter';
import { bass, celesta, flute, horn, kalimba, marimba, pad } from '../synth/instruments';
import { Mix, type MixOptions } from '../synth/mix';
import { hertz, pitch } from '../synth/score';
import { Song } from '../synth/song';
import type { Samples } from '../synth/sound';
import { fade, held, noise, period, struck } from '../synth/waves';

const tone = (name: string) => hertz(pitch(name));

/**
 * Wraps `fill` into a clip. Each call of `make` starts with an empty `Mix`, so nothing carries
 * over from an earlier call. The caller's options come last and replace the defaults: `summon`
 * gets 1.6 for `roomSeconds` instead of 0.5. The clip has no `pieces`, so it becomes a single file
 * and `seconds` must stay within 6.
 */
function effect(seconds: number, options: MixOptions, fill: (mix: Mix) => void) {
  return {
    make: () => {
      const mix = new Mix(seconds);
      fill(mix);
      return mix.finish({ ratio: 1, roomSeconds: 0.5, ...options });
    },
  };
}

/**
 * Takes a function instead of a finished `Song`, so the notes are put together when `make` runs
 * and not when this module loads. As in `effect`, the caller's options replace the defaults.
 */
function jingle(song: () => Song, options: MixOptions) {
  return { make: () => song().finish({ ratio: 1.3, roomSeconds: 1, ...options }) };
}

/**
 * Built once when the module loads; each `drop` reuses it.
 */
const round = period(1, 0.12);

/** A short tone that slides from one pitch to another. */
const drop = (from: string, to: string, seconds: number): Samples =>
  held(round, {
    seconds,
    // The frequency changes by equal ratios in equal times, which sounds like an even slide. It
    // arrives after 70% of the duration and then stays. From g3 to g4 in 0.13 seconds, it has
    // risen by a factor of 1.41 after 0.0455 seconds and reaches g4 after 0.091.
    hz: (time) => tone(from) * (tone(to) / tone(from)) ** Math.min(1, time / seconds / 0.7),
    // Rises over the first 8 milliseconds, because a sudden start would click, and falls to zero
    // exactly at the end. Halfway through a tone of 0.13 seconds the gain is about 0.21. A `time`
    // beyond `seconds` would give NaN, as the base of the power turns negative.
    gain: (time) => 0.6 * Math.min(1, time / 0.008) * (1 - time / seconds) ** 1.5,
  });

/** The sound of a fast movement: noise that slides from one frequency to another. */
const swish = (seconds: number, from: number, to: number, gain = 1): Samples =>
  fade(
    biquad(
      'lowpass',
      sweep(noise(seconds, seconds * 0.45, 1.6), (time) => from * (to / from) ** (time / seconds), 1.6),
      2 * Math.max(from, to),
    ),
    0.01,
    0.03,
  ).map((sample) => sample * gain);

/** A tap on wood. */
const tap = (name: string, strength: number): Samples =>
  struck(
    [
      [tone(name), 0.6 * strength, 0.13],
      [tone(name) * 2, 0.34 * strength, 0.08],
      [tone(name) * 4, 0.1 * strength, 0.03],
      [tone(name) / 2, 0.2 * strength, 0.08],
    ],
    0.003,
  );

export default {
  'audio/sound/ui/button_click': effect(0.16, { loudness: -22 }, (mix) => {
    mix.add(tap('c5', 1), 0);
    mix.add(woodblock(0.25), 0);
  }),

  'audio/sound/ui/button_close': effect(0.24, { loudness: -22 }, (mix) => {
    // Two falling taps, the second one stronger. `switch_tab` does the opposite and rises from g4
    // to d5.
    mix.add(tap('e5', 0.8), 0);
    mix.add(tap('a4', 1), 0.065);
  }),

  'audio/sound/ui/switch_tab': effect(0.22, { loudness: -22 }, (mix) => {
    mix.add(shaker(0.5), 0, { gain: 0.5 });
    mix.add(tap('g4', 0.6), 0);
    mix.add(tap('d5', 1), 0.045);
  }),

  'audio/sound/ui/pop_ui': effect(0.45, { loudness: -22 }, (mix) => {
    // The slide reaches g4 after 0.091 seconds, between the starts of the two kalimba tones, so
    // they seem to grow out of it.
    mix.add(drop('g3', 'g4', 0.13), 0);
    mix.add(kalimba(tone('d5'), 0.3, 0.45), 0.07, { gain: 0.7 });
    mix.add(kalimba(tone('g5'), 0.3, 0.35), 0.11, { gain: 0.5 });
  }),

  'audio/sound/ui/slot_machine_turn': effect(0.11, { loudness: -24 }, (mix) => {
    mix.add(tap('g5', 0.8), 0, { room: 0.1 });
    mix.add(woodblock(0.3), 0, { room: 0.1 });
  }),

  'audio/sound/ui/flip_card': effect(0.36, { loudness: -21 }, (mix) => {
    mix.add(swish(0.16, 700, 2400, 0.8), 0);
    mix.add(handSlap(0.4), 0.12, { gain: 0.5 });
    mix.add(marimba(tone('g4'), 0.2, 0.7), 0.12);
    mix.add(marimba(tone('d5'), 0.2, 0.4), 0.125);
  }),

  'audio/sound/ui/flyer_send': effect(0.42, { loudness: -20 }, (mix) => {
    mix.add(swish(0.3, 500, 1900, 0.9), 0);
    // The slide starts at 0.01 and arrives at a4 at about 0.122. The marimba strikes the same a4
    // shortly before, at 0.09, so both meet on one pitch.
    mix.add(drop('d4', 'a4', 0.16), 0.01, { gain: 0.7 });
    mix.add(marimba(tone('a4'), 0.2, 0.7), 0.09, { gain: 0.8 });
  }),

  'audio/sound/ui/reward': effect(0.85, { loudness: -18, roomSeconds: 0.8 }, (mix) => {
    ['e5', 'g5', 'c6'].forEach((name, i) => {
      mix.add(kalimba(tone(name), 0.4, 0.7 + i * 0.1), i * 0.065, { gain: 0.7 });
    });
    // The kalimba tones start at 0, 0.065 and 0.13. The two celesta tones go on upwards at nearly
    // the same pace, but quieter and with more room.
    mix.add(celesta(tone('e6'), 0.5, 0.4), 0.2, { gain: 0.35, room: 0.5 });
    mix.add(celesta(tone('g6'), 0.5, 0.3), 0.26, { gain: 0.25, room: 0.5 });
  }),

  // Two hits of a hammer, then a chord.
  'audio/sound/ui/build': effect(1.15, { loudness: -18, roomSeconds: 0.7 }, (mix) => {
    for (const [at, strength] of [
      [0, 0.6],
      [0.15, 0.8],
    ] as const) {
      mix.add(handHigh(strength), at, { gain: 0.6 });
      mix.add(woodblock(strength), at, { gain: 1 });
    }
    mix.add(tom(1), 0.33, { gain: 0.5 });
    mix.add(biquad('lowpass', noise(0.4, 0.03, 3), 1800), 0.33, { gain: 0.3 });
    // The chord is spread from low to high: its tones start between 0.33 and 0.47, the first one
    // together with the tom and the burst of noise.
    ['c4', 'g4', 'c5', 'e5', 'c6'].forEach((name, i) => {
      mix.add(marimba(tone(name), 0.4, 0.8), 0.33 + i * 0.035, { gain: 0.6 });
    });
  }),

  'audio/sound/ui/summon': effect(2.1, { loudness: -18, roomSeconds: 1.6 }, (mix) => {
    for (const name of ['a3', 'e4', 'a4', 'c5']) mix.add(pad(tone(name), 0.75, 1), 0, { gain: 0.5 });
    mix.add(swish(0.95, 300, 2000, 0.7), 0);
    // The run climbs from 0.3 to 0.725 while the pad and the swish sound. It has to end before
    // 0.85, where the drum and the last chord land.
    ['a4', 'c5', 'd5', 'e5', 'g5', 'a5'].forEach((name, i) => {
      mix.add(celesta(tone(name), 0.3, 0.3 + i * 0.08), 0.3 + i * 0.085, { gain: 0.5, room: 0.5 });
    });
    mix.add(warDrum(0.7), 0.85, { gain: 0.8 });
    for (const name of ['a4', 'e5', 'a5', 'c6']) mix.add(kalimba(tone(name), 1, 0.8), 0.85, { gain: 0.45 });
  }),

  'audio/sound/ui/join_battle': jingle(
    () => {
      const song = new Song({ tempo: 150, bars: 1, tail: 0.2 });
      song.tune({ name: 'call', play: horn, gain: 0.6, room: 0.4 }, 0, 'a4? - e5! - - . . .');
      song.tune({ name: 'second', play: horn, gain: 0.4, room: 0.4 }, 0, 'e4? - a4! - - . . .');
      song.beat({ play: warDrum, gain: 0.6 }, 0, 1, 'x.x.X...........');
      song.beat({ play: clap, gain: 0.5 }, 0, 1, '....x...........');
      return song;
    },
    { loudness: -17 },
  ),

  // Two horn calls.
  'audio/sound/ui/warning': jingle(
    () => {
      const song = new Song({ tempo: 126, bars: 1, tail: 0.8 });
      song.tune({ name: 'call', play: horn, gain: 0.6, room: 0.5 }, 0, 'a3! c4! - - a3! c4! - -');
      song.tune({ name: 'second', play: horn, gain: 0.45, room: 0.5 }, 0, 'e4 a4 - - e4 a4 - -');
      song.beat({ play: warDrum, gain: 0.6 }, 0, 1, 'x.X...x.x.X...x.');
      song.beat({ play: tom, gain: 0.5 }, 0, 1, '....x.x.....x.xx');
      return song;
    },
    { loudness: -15 },
  ),

  'audio/sound/ui/victory': jingle(
    () => {
      const song = new Song({ tempo: 138, bars: 2, tail: 0.6 });
      song.tune(
        { name: 'call', play: horn, gain: 0.6, room: 0.35 },
        0,
        'g4! . g4? g4? c5! - e5 - | g5! - - - - - . .',
      );
      song.tune(
        { name: 'second', play: horn, gain: 0.4, room: 0.35 },
        0,
        'e4 . e4? e4? g4 - c5 - | c5+e5 - - - - - . .',
      );
      song.tune({ name: 'deep', play: bass, gain: 0.6 }, 0, 'c3 . . . c3 - g2 - | c3! - - - - - . .');
      // This bar has 16 entries where the other parts have 8, so the sparks run twice as fast.
      // They start in the second bar, just after the horn reaches its long final note.
      song.tune(
        { name: 'sparks', play: celesta, gain: 0.4, room: 0.6 },
        1,
        '. g5 c6 d6 e6 g6 e6? c6? . . . . . . . .',
      );
      song.beat({ play: warDrum, gain: 0.7 }, 0, 2, 'X.......x...x.x. X...............');
      song.beat({ play: handHigh, gain: 0.5 }, 0, 1, '..x.x.x...x.xoxx');
      song.beat({ play: clap, gain: 0.6 }, 1, 1, 'X...............');
      return song;
    },
    { loudness: -15 },
  ),

  'audio/sound/ui/complete_quest_main': jingle(
    () => {
      const song = new Song({ tempo: 144, bars: 1, tail: 1 });
      // The fifth of eight entries is the goal: the flute's long g5, the marimba's chord and the
      // loud drum and shaker hits fall together there. The sparks follow one sixteenth later, at
      // the tenth of their 16 entries.
      song.tune({ name: 'whistle', play: flute, gain: 0.45, room: 0.4 }, 0, 'c5 e5 g5 a5 g5! - - -');
      song.tune({ name: 'bars', play: marimba, gain: 0.6 }, 0, 'c4+g4 . e4+c5 . c4+e4+g4! . . .');
      song.tune(
        { name: 'sparks', play: celesta, gain: 0.4, room: 0.6 },
        0,
        '. . . . . . . . . e6 g6? c6? e6? . . .',
      );
      song.beat({ play: handLow, gain: 0.7 }, 0, 1, 'x.....o.X.......');
      song.beat({ play: shaker, gain: 0.4 }, 0, 1, 'o.x.o.x.X.......');
      return song;
    },
    { loudness: -16 },
  ),

  'audio/sound/ui/beginning_bonfire': effect(5, { loudness: -23 }, (mix) => {
    // Created inside the function, so each `make` starts again from the same seed and gets the
    // same times for the crackling. Another `random()` call in the loop would shift all later
    // values.
    const random = seededRandom(11);
    mix.add(swish(0.9, 250, 900, 1.4), 0);
    mix.add(fade(biquad('lowpass', noise(5, 0.5, 0.7), 260), 0.3, 1.2), 0, { gain: 0.9 });
    mix.add(fade(biquad('bandpass', noise(5, 0.6, 0.8), 700, 0.6), 0.3, 1.2), 0, { gain: 0.12 });
    // Crackling wood, at random times.
    for (let at = 0.4; at < 4.6; at += 0.02 + random() ** 3 * 0.32) {
      const crack = biquad('bandpass', noise(0.012 + random() * 0.03, 0.001, 5), 700 + random() * 1700, 1.4);
      // The square makes most cracks quiet, with a few up to nearly 1.5. From 4 seconds on they
      // die away with the fire: the factor falls from 1 to about 0.14 at 4.6, where the loop ends,
      // so it can't turn negative.
      mix.add(crack, at, { gain: (0.2 + random() ** 2 * 1.3) * (at < 4 ? 1 : (4.7 - at) / 0.7), room: 0.1 });
    }
  }),

  'audio/sound/ui/cyclone': effect(4.4, { loudness: -21, roomSeconds: 1 }, (mix) => {
    // `depth` counts octaves and `speed` radians per second. With 330, 0.6 and 2.9, the frequency
    // swings between about 218 and 500 Hz, once in about 2.2 seconds. The term with 0.12 lifts it
    // by half an octave over the whole sound.
    const wind = (base: number, depth: number, speed: number) =>
      fade(
        sweep(noise(4.4, 1.5, 1.1), (time) => base * 2 ** (depth * Math.sin(time * speed) + time * 0.12), 4),
        0.8,
        1.2,
      );
    // The three layers have different speeds, so they don't rise and fall together.
    mix.add(wind(330, 0.6, 2.9), 0, { gain: 1.2 });
    mix.add(wind(620, 0.5, 4.1), 0, { gain: 0.6 });
    mix.add(biquad('lowpass', wind(160, 0.3, 1.7), 500), 0, { gain: 1 });
  }),

  'audio/sound/beginning/descend': effect(3.6, { loudness: -19, roomSeconds: 2 }, (mix) => {
    // The square term shortens the gaps from 0.166 to 0.11 seconds, so the falling tones speed up.
    // The last one starts at about 1.2, just before the pad chord at 1.25. With many more tones
    // the start times would begin to run backwards.
    ['g6', 'e6', 'd6', 'c6', 'a5', 'g5', 'e5', 'd5', 'c5'].forEach((name, i) => {
      mix.add(celesta(tone(name), 1, 0.35 + i * 0.05), 0.1 + i * 0.17 - i * i * 0.004, {
        gain: 0.45,
        room: 0.6,
      });
    });
    mix.add(swish(1.7, 1800, 300, 0.35), 0, { room: 0.5 });
    mix.add(handLow(0.6), 1.5, { gain: 0.7, room: 0.5 });
    for (const name of ['c4', 'g4', 'e5']) mix.add(pad(tone(name), 0.7, 0.8), 1.25, { gain: 0.35 });
  }),
} satisfies Clips;
