import sharp from 'sharp';

export interface PageOrder {
  width: number;
  height: number;
  quality: number;
  places: { x: number; y: number; file: string }[];
}

/** Lays pictures side by side into one file. */
export async function drawPage({ width, height, quality, places }: PageOrder): Promise<Uint8Array> {
  const sheet = Buffer.alloc(width * height * 4);
  for (const { x, y, file } of places) {
    const { data, info } = await sharp(file).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
    for (let row = 0; row < info.height; row++)
      data.copy(sheet, ((y + row) * width + x) * 4, row * info.width * 4, (row + 1) * info.width * 4);
  }
  return sharp(sheet, { raw: { width, height, channels: 4 } })
    .webp({ quality, alphaQuality: 95, smartSubsample: true, effort: 4 })
    .toBuffer();
}
