import { rate, type Samples } from '../sounds/synth/sound';

/**
 * The longest sound that a file may hold, in seconds. A browser draws nothing while it copies a decoded sound. On a slow
 * phone that takes 0.2 seconds for a whole tune, but less than a frame for 6 seconds of it.
 */
export const maxSeconds = 6;
/** Seconds of the cross-fade between two pieces. Both play the same music there, so it can't be heard. */
const fade = 0.02;
/** Seconds of silence before and after a piece. Decoders may shift a sound by that much, but all pieces equally. */
const margin = 0.08;
/** Pieces start at multiples of 0.01 seconds: whole samples at 32, 44.1 and 48 kHz (files, decoders and speakers). */
const grid = rate / 100;

/** Seconds from the start of a piece to its full volume. */
export const lead = margin + fade;
/** Seconds by which a piece is longer than the time until the next piece starts. */
export const overlap = lead + margin;

/** Splits looped music into pieces that overlap. The first piece also follows the last one. */
export function splitMusic(music: Samples, pieces: number): Samples[] {
  const length = Math.ceil(music.length / pieces / grid) * grid;
  return Array.from({ length: pieces }, (_, i) => {
    const from = i * length;
    return pieceOf(music, from, Math.min(length, music.length - from));
  });
}

function pieceOf(music: Samples, from: number, length: number): Samples {
  const fadeSamples = fade * rate;
  const piece = new Float32Array(length + overlap * rate);
  for (let i = -fadeSamples; i < length; i++) {
    const level = Math.min(1, (i + fadeSamples) / fadeSamples, (length - i) / fadeSamples);
    piece[lead * rate + i] = music[(from + i + music.length) % music.length]! * level;
  }
  return piece;
}
