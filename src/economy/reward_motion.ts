/*
 * Builds the sprites of reward effects and the clip tracks that move them. Builders and track
 * functions are linked only by child names and shared counts: `burstTracks` addresses the `flash`
 * and `spark0` to `spark15` that `burst` creates, and `fountainTracks` does the same for
 * `fountain`. Times count from the start of the clip, so callers pass `start` to place an effect
 * within a longer animation.
 */
import { node } from '../engine/build';
import { type Clip, type ClipTrack, type Sprite, sprite, track } from '../engine/components';
import type { Node } from '../engine/node';

/** Scales a node up from 0 to slightly more than `size`, and then to `size`. */
export function popUp(path: string, start: number, time = 0.35, size = 1): ClipTrack {
  // The key at 0 keeps the node at scale 0 until `start`; without it, nothing here would hide the
  // node before then.
  return track(path, 'scale', [0, 0], [start, 0, 'backOut'], [start + time, size]);
}

export function fade(path: string, start: number, end: number, from = 0, to = 255): ClipTrack {
  return track(path, 'opacity', [0, from], [start, from, 'quadOut'], [end, to]);
}

const sparkCount = 16;

/** A flash with sparks. Invisible until `burstTracks` plays it. */
export function burst(name = 'burst', size = 1): Node {
  return node(
    name,
    { scale: size },
    sprite('flash', 'kit/halo', { w: 420, h: 420, opacity: 0, glow: true }),
    Array.from({ length: sparkCount }, (_, i) =>
      sprite(`spark${i}`, 'kit/spark', {
        w: 34 + (i % 3) * 18,
        h: 34 + (i % 3) * 18,
        opacity: 0,
        glow: true,
      }),
    ),
  );
}

/** Plays the burst at `path`. */
export function burstTracks(path: string, start: number): ClipTrack[] {
  const tracks: ClipTrack[] = [
    track(`${path}/flash`, 'scale', [start, 1.5, 'quadOut'], [start + 0.4, 2.4]),
    track(`${path}/flash`, 'opacity', [0, 0, 'step'], [start, 255, 'quadIn'], [start + 0.4, 0]),
  ];
  // Everything varies by index instead of by chance, so each burst looks the same. Spark 3 flies
  // at 67.5 degrees, reaches 250 + 1 * 42 = 292 and ends 0.64 after `start`.
  for (let i = 0; i < sparkCount; i++) {
    const spark = `${path}/spark${i}`;
    const angle = (i / sparkCount) * Math.PI * 2;
    const reach = 250 + ((i * 7) % 5) * 42;
    const end = start + 0.55 + ((i * 3) % 4) * 0.09;
    tracks.push(
      track(spark, 'x', [start, 0, 'cubicOut'], [end, Math.cos(angle) * reach]),
      track(spark, 'y', [start, 0, 'cubicOut'], [end, Math.sin(angle) * reach]),
      track(spark, 'angle', [start, 0], [end, i % 2 ? 160 : -160]),
      track(spark, 'opacity', [0, 0, 'step'], [start, 255], [start + 0.25, 255, 'quadIn'], [end, 0]),
    );
  }
  return tracks;
}

const pieceCount = 12;

/** Small pictures that `fountainTracks` throws up. Invisible before that. The caller sets their frames. */
export function fountain(): Sprite[] {
  const size = (i: number) => 54 + (i % 3) * 14;
  return Array.from({ length: pieceCount }, (_, i) =>
    sprite(`piece${i}`, '', { w: size(i), h: size(i), opacity: 0 }),
  );
}

/** Throws the pieces up to different heights. They fall down and disappear. */
export function fountainTracks(path: string, start: number): ClipTrack[] {
  return Array.from({ length: pieceCount }, (_, i): ClipTrack[] => {
    const piece = `${path}/piece${i}`;
    // The remainders spread neighbours apart: delays run from 0 to 0.15, and the rise takes 0.34
    // to 0.46.
    const begin = start + ((i * 5) % 4) * 0.05;
    const top = begin + 0.34 + ((i * 7) % 5) * 0.03;
    const end = top + 0.6;
    // Runs from about -0.92 for the first piece to 0.92 for the last and is never 0, so no piece
    // goes straight up.
    const side = ((i + 0.5) / pieceCount) * 2 - 1;
    return [
      track(piece, 'x', [begin, side * 60], [end, side * 400]),
      track(piece, 'y', [begin, 0, 'quadOut'], [top, 210 + ((i * 3) % 4) * 50, 'quadIn'], [end, -420]),
      track(piece, 'angle', [begin, 0], [end, side * -300]),
      track(piece, 'opacity', [0, 0, 'step'], [begin, 255], [end - 0.2, 255], [end, 0]),
    ];
  }).flat();
}

export const hovering: Clip = {
  name: 'hovering',
  loop: true,
  tracks: [track('', 'y', [0, 0, 'sineInOut'], [1.3, 9, 'sineInOut'], [2.6, 0])],
};

/**
 * A full turn ends where it began, so the loop has no visible jump.
 */
export const turning: Clip = {
  name: 'turning',
  loop: true,
  tracks: [track('', 'angle', [0, 0], [16, -360])],
};
