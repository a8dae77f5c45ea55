/** Runs as processes of its own: turns one SVG after the other into a trimmed PNG. */
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { writeWhole } from './folders';

export interface Job {
  text: string;
  scale: number;
  font?: string;
  folder: string;
  key: string;
  /** How often this picture has ended a process. */
  crashes: number;
}

async function draw({ text, scale, font, folder, key, crashes }: Job): Promise<string> {
  // Some filters end the renderer's process at unlucky sizes: drawn a little larger, the picture passes.
  const zoom = scale * (1 + crashes * 0.037);
  const drawn = new Resvg(text, {
    fitTo: { mode: 'zoom', value: zoom },
    font: { loadSystemFonts: false, ...(font && { fontFiles: [font], defaultFontFamily: 'display' }) },
  }).render();
  let image = sharp(drawn.asPng());
  if (crashes) {
    // Shrinks the drawing back to the size it would have had without the extra zoom. After one
    // crash at scale 2, the zoom is 2.074, and a drawing 207 pixels wide becomes 200.
    const fit = {
      width: Math.round((drawn.width * scale) / zoom),
      height: Math.round((drawn.height * scale) / zoom),
    };
    image = sharp(
      await image
        .resize({ ...fit, fit: 'fill' })
        .png()
        .toBuffer(),
    );
  }
  // Measures a clone, because `image` itself is still needed for the crop. `visible` counts on
  // four bytes per pixel, so alpha is added where it is missing.
  const { data, info } = await image.clone().ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  const bounds = visible(data, info.width, info.height);
  const png = await image.extract(bounds).png({ compressionLevel: 3 }).toBuffer();
  const name = `${key}_${bounds.left}_${bounds.top}_${bounds.width}_${bounds.height}.png`;
  writeWhole(join(folder, name), png);
  return name;
}

/**
 * Finds the smallest box around all pixels with an alpha above 2. `right` and `bottom` are one
 * past the last such pixel: a single one in column 7 gives left 7, right 8 and width 1.
 */
function visible(pixels: Buffer, width: number, height: number) {
  let left = width;
  let right = 0;
  let top = height;
  let bottom = 0;
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++)
      if (pixels[(y * width + x) * 4 + 3] > 2) {
        if (x < left) left = x;
        if (x >= right) right = x + 1;
        if (y < top) top = y;
        bottom = y + 1;
      }
  // Nothing is visible. One pixel remains, because an empty area can't be cropped.
  if (right <= left) return { left: 0, top: 0, width: 1, height: 1 };
  return { left, top, width: right - left, height: bottom - top };
}

process.on('message', (job: Job) => {
  draw(job).then(
    (name) => process.send?.({ name }),
    (error) => process.send?.({ error: String(error) }),
  );
});
