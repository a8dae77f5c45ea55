/*
 * Builds each instrument as a function from pitch, length and strength to samples. Struck ones add
 * decaying partials, and their ring depends on the pitch or is fixed; the bass is also cut near
 * the end of the note. Blown ones and the pad shape a wave with functions of time, and last longer
 * than asked by their release, so notes overlap the next one slightly.
 */
import { biquad } from './filter';
import { rate, type Samples } from './sound';
import { fade, held, noise, period, scaled, struck, together } from './waves';

/** Makes a tone. `strength` is 1 for a firm touch, and less for a soft one. */
export type Instrument = (hz: number, seconds: number, strength: number) => Samples;

/** A thumb piano. */
export const kalimba: Instrument = (hz, _seconds, strength) => {
  // Higher tones ring shorter: 1.5 s at 440 Hz, but about 1.14 s at 880 Hz. The requested length
  // is ignored, as a plucked tongue rings freely.
  const ring = 1.5 * (440 / hz) ** 0.4;
  return struck(
    [
      [hz, 0.7 * strength, ring],
      [hz * 1.003, 0.25 * strength, ring * 0.8],
      [hz * 2, 0.16 * strength, ring * 0.5],
      [hz * 3, 0.1 * strength ** 2, ring * 0.3],
      [hz * 5.4, 0.16 * strength ** 2, 0.15],
      [230, 0.12 * strength, 0.06],
    ],
    0.003,
  );
};

/**
 * The upper partials depend on a power of `strength` above 1, so a soft touch is also duller. At
 * half strength the highest one has a quarter of its gain, the lowest one half.
 */
export const marimba: Instrument = (hz, _seconds, strength) => {
  const ring = 0.8 * (330 / hz) ** 0.6;
  return struck(
    [
      [hz, 0.9 * strength, ring],
      [hz * 2, 0.1 * strength, ring * 0.6],
      [hz * 4, 0.28 * strength ** 1.5, ring * 0.35],
      [hz * 9.2, 0.1 * strength ** 2, 0.06],
    ],
    0.003,
  );
};

/** Small bells, like a music box. */
export const celesta: Instrument = (hz, _seconds, strength) =>
  struck(
    [
      [hz, 0.6 * strength, 1.9],
      [hz * 1.002, 0.25 * strength, 2.2],
      [hz * 2, 0.12 * strength, 1],
      [hz * 4, 0.1 * strength, 0.35],
      [hz * 6.3, 0.04 * strength, 0.12],
    ],
    0.004,
  );

const fluteDark = period(1, 0.16, 0.05);
const fluteBright = period(1, 0.4, 0.16, 0.06, 0.02);

/** A wooden flute with some breath noise. Long notes get a vibrato. */
export const flute: Instrument = (hz, seconds, strength) => {
  const release = 0.09;
  // The release comes on top of the requested length. `end` stays 1 until `seconds` and then falls
  // to 0 at `length`.
  const length = seconds + release;
  const end = (time: number) => Math.max(0, Math.min(1, (length - time) / release));
  // 0 for the first 0.22 s and 1 from about 0.55 s on, so short notes stay straight.
  const tremble = (time: number) => Math.min(1, Math.max(0, time - 0.22) * 3);
  const gain = (time: number) =>
    0.42 *
    strength *
    Math.min(1, time / 0.055) *
    (0.86 + 0.14 * Math.exp(-time * 4)) *
    end(time) *
    (1 + 0.06 * tremble(time) * Math.sin(time * 32));
  const tone = held(
    fluteDark,
    {
      seconds: length,
      // The tone starts 1.2 % low and slides up within a few hundredths of a second. The vibrato,
      // about 5 per second, is 0.4 % wide to each side.
      hz: (time) =>
        hz * (1 - 0.012 * Math.exp(-time * 45) + 0.004 * tremble(time) * Math.sin(time * 32 - 0.6)),
      gain,
      // Falls from 0.75 to 0.25 on a firm note, but starts at only 0.5 with half the strength.
      bright: (time) => 0.25 + 0.5 * strength * Math.exp(-time * 5),
    },
    fluteBright,
  );
  // The noise is centered an octave above the tone, so that the breath follows the melody.
  const breath = biquad('bandpass', noise(length, 0.05, 1.5), hz * 2, 1.5);
  return together(tone, scaled(fade(breath, 0.02, release), 0.08 * strength));
};

const hornDark = period(1, 0.5, 0.2, 0.07);
const hornBright = period(1, 0.85, 0.7, 0.52, 0.38, 0.27, 0.18, 0.12, 0.07);

/** A distant horn. Strong notes are brighter. */
export const horn: Instrument = (hz, seconds, strength) => {
  const release = 0.11;
  const length = seconds + release;
  return held(
    hornDark,
    {
      seconds: length,
      // Starts 1.5 % low, and the vibrato grows to its full width over the first second.
      hz: (time) => hz * (1 - 0.015 * Math.exp(-time * 40) + 0.003 * Math.sin(time * 30) * Math.min(1, time)),
      gain: (time) =>
        0.3 *
        strength *
        Math.min(1, time / 0.045) *
        (0.5 + 0.3 * Math.exp(-time * 1.5) + 0.2 * Math.exp(-time * 7)) *
        Math.max(0, Math.min(1, (length - time) / release)),
      bright: (time) => strength * Math.min(1, time / 0.08) * (0.5 + 0.4 * Math.exp(-time * 4)),
    },
    hornBright,
  );
};

/** A plucked bass. It has many overtones, because phones can't play deep tones. */
export const bass: Instrument = (hz, seconds, strength) => {
  // A note of 0.5 s gets a ring of 1.25 s. The limit of 2.4 s is reached from about 1.27 s on.
  const ring = Math.min(2.4, seconds * 1.5 + 0.5);
  const string = struck(
    [
      [hz, 0.75 * strength, ring],
      [hz * 2, 0.4 * strength, ring * 0.8],
      [hz * 3, 0.24 * strength, ring * 0.55],
      [hz * 4, 0.13 * strength, ring * 0.35],
      [hz * 5, 0.06 * strength, ring * 0.2],
    ],
    0.005,
  );
  // Cuts the string 0.08 s after the note, so that bass notes don't blur together: 0.5 s gives
  // 0.58 s. The fade hides the cut.
  return fade(string.slice(0, Math.round(Math.min(ring, seconds + 0.08) * rate)), 0, 0.07);
};

const padPeriod = period(1, 0.42, 0.22, 0.1, 0.06, 0.03);

/** A soft background chord that fades in slowly. */
export const pad: Instrument = (hz, seconds, strength) => {
  // A short note uses half its length, so that it reaches full volume before the release begins.
  const attack = Math.min(0.5, seconds / 2);
  const release = 0.7;
  const length = seconds + release;
  const voice = (detune: number, wobble: number) =>
    held(padPeriod, {
      seconds: length,
      hz: (time) => hz * (detune + 0.0012 * Math.sin(time * wobble)),
      gain: (time) =>
        0.14 * strength * Math.min(1, time / attack) * Math.max(0, Math.min(1, (length - time) / release)),
    });
  // The two voices are 0.5 % apart and drift at different speeds. At 400 Hz they lie near 399 and
  // 401 Hz, which gives a slow beating of about two per second.
  return together(voice(0.9975, 3.1), voice(1.0025, 4.3));
};
