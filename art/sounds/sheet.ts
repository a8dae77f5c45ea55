/**
 * Draws sounds: `npx tsx art/sounds/sheet.ts <out.png> [part of a path]`. Each picture shows the volume over time, and
 * below it a spectrogram from 60 Hz to 12 kHz. The title has the length, the loudness and the highest sample.
 */
import sharp from 'sharp';
import { loadClips } from '../pipeline/clips';
import { loudest } from './synth/measure';
import { rate, type Samples } from './synth/sound';

/**
 * The second argument may be left out: `includes('')` is true for any path, so the empty default
 * draws every clip.
 */
const [out = 'sounds.png', part = ''] = process.argv.slice(2);
const size = 2048;
const rows = 150;
const wave = 40;
const label = 16;

/** Strength of a frequency around a sample, in decibels. */
function strength(sound: Samples, center: number, hz: number): number {
  // Low frequencies need a longer window.
  const width = Math.min(size, Math.round((rate / hz) * 14));
  const turn = (2 * Math.PI * hz) / rate;
  let re = 0;
  let im = 0;
  for (let i = 0; i < width; i++) {
    // Near the start and the end of a sound the window reaches outside it. Those samples count as
    // 0, so no special case is needed.
    const sample = sound[center + i - (width >> 1)] ?? 0;
    // The weight rises from 0 at the edge to 2 in the middle and has a mean of 1. Without it, the
    // hard edges of the window would smear each tone over other rows.
    const weighed = sample * (1 - Math.cos((2 * Math.PI * i) / width));
    re += weighed * Math.cos(turn * i);
    im += weighed * Math.sin(turn * i);
  }
  // The small constant keeps the logarithm finite: silence gives -120 dB.
  return 20 * Math.log10(Math.hypot(re, im) / width + 1e-6);
}

/**
 * Returns raw RGB, three bytes per pixel, row by row. Its width and height must match the `raw`
 * description that sharp gets with it.
 */
function picture(sound: Samples, columns: number): Buffer {
  const height = wave + rows;
  const pixels = Buffer.alloc(columns * height * 3, 16);
  const step = sound.length / columns;
  for (let x = 0; x < columns; x++) {
    const from = Math.floor(x * step);
    const peak = sound.subarray(from, Math.floor(from + step)).reduce((a, b) => Math.max(a, Math.abs(b)), 0);
    // The bar grows from the middle row in both directions. A peak of 1 fills the height, and
    // silence still leaves a line of one pixel.
    for (let y = 0; y < wave; y++)
      if (Math.abs(y - wave / 2) <= (peak * wave) / 2)
        pixels.fill(180, (y * columns + x) * 3, (y * columns + x) * 3 + 3);
    for (let y = 0; y < rows; y++) {
      // Rows are spaced by ratio, so each octave is equally high. Row 0 is 12000 Hz, row 75 about
      // 849 Hz, and the bottom row ends just above 60 Hz.
      const hz = 60 * 200 ** (1 - y / rows);
      // Maps -75 dB to 0 and -15 dB to 1. A strength of -45 dB gives 0.5.
      const heat = Math.max(0, Math.min(1, (strength(sound, from, hz) + 75) / 60));
      const at = ((y + wave) * columns + x) * 3;
      // Red is full from a heat of 0.625 on, while green rises late and blue fades, so colors go
      // from dark blue over red to yellow.
      pixels[at] = 255 * Math.min(1, heat * 1.6);
      pixels[at + 1] = 255 * heat ** 2;
      pixels[at + 2] = 90 * (1 - heat) + 40;
    }
  }
  return pixels;
}

const shown = (await loadClips())
  .flatMap(({ clips }) => Object.entries(clips))
  .filter(([path]) => path.includes(part));
const columns = shown.length > 3 ? 380 : 1500;
const across = shown.length > 3 ? 4 : 1;
const height = wave + rows + label;
const tiles = await Promise.all(
  shown.map(async ([path, clip], i) => {
    const sound = clip.make();
    const peak = sound.reduce((highest, sample) => Math.max(highest, Math.abs(sample)), 0);
    const name = `${path.split('/').pop()}  ${(sound.length / rate).toFixed(2)} s  ${loudest(sound).toFixed(1)} dB  ${peak.toFixed(2)}`;
    const text = `<svg width="${columns}" height="${label}"><text x="4" y="12" font-size="12" font-family="sans-serif" fill="#fff">${name}</text></svg>`;
    const left = (i % across) * (columns + 8);
    const top = Math.floor(i / across) * (height + 8);
    const raw = { width: columns, height: wave + rows, channels: 3 as const };
    return [
      { input: Buffer.from(text), left, top },
      { input: picture(sound, columns), raw, left, top: top + label },
    ];
  }),
);
await sharp({
  create: {
    width: across * (columns + 8),
    height: Math.ceil(shown.length / across) * (height + 8),
    channels: 3,
    background: '#333',
  },
})
  .composite(tiles.flat())
  .png()
  .toFile(out);
