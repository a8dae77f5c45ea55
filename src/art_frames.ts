/*
 * Converts a bundle's art index into the engine's frame records and registers them in one call.
 */
import type { ArtIndex } from '../art/art_index';
import { type FrameInfo, frames } from './engine/frames';

/** Makes the pictures of a bundle known to the engine. */
export function addArt(index: ArtIndex): void {
  const list: Record<string, FrameInfo> = {};
  for (const [path, { texture, frame, offset, size, scale, nine }] of Object.entries(index.pictures)) {
    const [x, y, width, height] = frame;
    // The area stays in pixels of the sheet, while the trim is divided by the scale: 200 pixels at
    // scale 2 give 100.
    list[path] = {
      sheet: index.textures[texture].file,
      area: { x, y, width, height },
      width: size[0],
      height: size[1],
      trim: { x: offset[0] / scale, y: offset[1] / scale, width: width / scale, height: height / scale },
      border: nine,
    };
  }
  frames.add(list);
}
