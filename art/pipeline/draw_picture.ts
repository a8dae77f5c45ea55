/*
 * Draws an SVG with resvg, cuts off its transparent surroundings and stores the rest as a PNG. The
 * file name carries the key and the position and size of the cut, so the offset isn't lost with
 * the removed border.
 */
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { writeAtomically } from './folders';

export interface PictureInput {
  text: string;
  scale: number;
  font?: string;
  folder: string;
  key: string;
}

/** Renders an SVG, saves its visible part as a PNG and returns the file name. */
export async function drawPicture(
  { text, scale, font, folder, key }: PictureInput,
  crashes: number,
): Promise<string> {
  // Some filters crash the renderer at certain sizes. So each new attempt draws the picture a little larger.
  const zoom = scale * (1 + crashes * 0.037);
  const drawn = new Resvg(text, {
    fitTo: { mode: 'zoom', value: zoom },
    font: { loadSystemFonts: false, ...(font && { fontFiles: [font], defaultFontFamily: 'display' }) },
  }).render();
  let image = sharp(drawn.pixels, {
    raw: { width: drawn.width, height: drawn.height, channels: 4, premultiplied: true },
  });
  // Brings an enlarged attempt back to the requested scale. After one crash at scale 2 the zoom is
  // 2.074, and a width of 249 becomes 240.
  if (crashes) {
    const width = Math.round((drawn.width * scale) / zoom);
    const height = Math.round((drawn.height * scale) / zoom);
    image = image.resize({ width, height, fit: 'fill' });
  }
  const { data, info } = await image.raw().toBuffer({ resolveWithObject: true });
  const bounds = visibleBounds(data, info.width, info.height);
  const png = await sharp(data, { raw: { width: info.width, height: info.height, channels: 4 } })
    .extract(bounds)
    .png({ compressionLevel: 1 })
    .toBuffer();
  const name = `${key}_${bounds.left}_${bounds.top}_${bounds.width}_${bounds.height}.png`;
  writeAtomically(join(folder, name), png);
  return name;
}

/**
 * Alpha up to 2 of 255 counts as empty. `right` and `bottom` lie one past the last visible pixel.
 */
function visibleBounds(pixels: Buffer, width: number, height: number) {
  let left = width;
  let right = 0;
  let top = height;
  let bottom = 0;
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++)
      if (pixels[(y * width + x) * 4 + 3]! > 2) {
        if (x < left) left = x;
        if (x >= right) right = x + 1;
        if (y < top) top = y;
        bottom = y + 1;
      }
  // Nothing was visible. One pixel is kept, because an area to extract can't be empty.
  if (right <= left) return { left: 0, top: 0, width: 1, height: 1 };
  return { left, top, width: right - left, height: bottom - top };
}
