/** Samples per second of all sounds. */
export const rate = 32000;

/** A single channel. Most players listen on a phone, and two channels would double the size. */
export type Samples = Float32Array<ArrayBuffer>;
