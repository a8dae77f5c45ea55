/** Samples a second of everything that is made here. */
export const rate = 32000;

/** One channel: most players listen through a phone, and it leaves the music twice the detail for its size. */
export type Samples = Float32Array<ArrayBuffer>;

/** Numbers from 0 to 1, the same in every run. */
export function randomOf(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}
