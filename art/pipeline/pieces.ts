import { rate, type Samples } from '../sounds/synth/sound';

/**
 * Seconds that a file may take. Browsers copy what they have decoded while the picture waits: a slow phone needs a
 * fifth of a second for a whole tune, and no longer than a frame for so much.
 */
export const longest = 6;
/** Seconds in which a piece of music turns into the next one. Both hold the same sound there, so nobody hears it. */
const fade = 0.02;
/** Silence before and after a piece: decoders shift a sound by as much as this, but all pieces alike. */
const margin = 0.08;
/** Pieces begin where a sample stands at the 32, 44.1 and 48 thousand a second of files, decoders and speakers. */
const grid = rate / 100;

/** Seconds into a piece at which it has risen. */
export const lead = margin + fade;
/** Seconds by which a piece is longer than the time until the next one begins. */
export const overlap = lead + margin;

/** Music that repeats as several sounds: each begins while the one before it ends, the first one after the last. */
export function cut(music: Samples, pieces: number): Samples[] {
  const length = Math.ceil(music.length / pieces / grid) * grid;
  return Array.from({ length: pieces }, (_, i) => {
    const from = i * length;
    return pieceOf(music, from, Math.min(length, music.length - from));
  });
}

function pieceOf(music: Samples, from: number, length: number): Samples {
  const turn = fade * rate;
  const piece = new Float32Array(length + overlap * rate);
  for (let i = -turn; i < length; i++) {
    const level = Math.min(1, (i + turn) / turn, (length - i) / turn);
    piece[lead * rate + i] = music[(from + i + music.length) % music.length]! * level;
  }
  return piece;
}
