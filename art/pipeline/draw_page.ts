import sharp from 'sharp';

export interface PageInput {
  width: number;
  height: number;
  quality: number;
  /** Width in pixels of the border around each picture. It repeats the outermost pixels. */
  edge: number;
  /** Upper left corners, including the border. */
  places: { x: number; y: number; file: string }[];
}

/** Draws an atlas and returns it as a WebP file. */
export async function drawPage({ width, height, quality, edge, places }: PageInput): Promise<Uint8Array> {
  const sheet = new Uint32Array(width * height);
  for (const { x, y, file } of places) {
    const { data, info } = await sharp(file).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
    const pixels = new Uint32Array(data.buffer, data.byteOffset, info.width * info.height);
    for (let row = -edge; row < info.height + edge; row++) {
      const inside = Math.min(Math.max(row, 0), info.height - 1) * info.width;
      const line = pixels.subarray(inside, inside + info.width);
      const start = (y + edge + row) * width + x;
      sheet.set(line, start + edge);
      sheet.fill(line[0]!, start, start + edge);
      sheet.fill(line.at(-1)!, start + edge + info.width, start + info.width + 2 * edge);
    }
  }
  return sharp(new Uint8Array(sheet.buffer), { raw: { width, height, channels: 4 } })
    .webp({ quality, alphaQuality: 95, smartSubsample: true, effort: 4 })
    .toBuffer();
}
