/** Samples a second of everything that is made here. */
export const rate = 32000;

/** One channel: most players listen through a phone, and it leaves the music twice the detail for its size. */
export type Samples = Float32Array<ArrayBuffer>;
