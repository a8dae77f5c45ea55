/*
 * Turns the generated index of a bundle's art into the entries that the engine expects. Sounds and
 * fonts pass through unchanged, figures go through openLibrary, and frameList joins each picture
 * to the file of its texture.
 */
import type { ArtIndex } from '../../art/art_index';
import type { BundleIndex } from '../engine/assets';
import { openLibrary } from '../engine/figure/figure_library';
import type { FrameInfo } from '../engine/frames';

/** The pictures, sounds, fonts and figures of a bundle. Empty if `npm run art` has not made them yet. */
export function artIndex(files: Record<string, ArtIndex>): BundleIndex {
  // Only the first file counts.
  const [art] = Object.values(files);
  if (!art) return {};
  const { sounds, fonts, figures } = art;
  return { pictures: frameList(art), sounds, fonts, figures: openLibrary(figures) };
}

function frameList({ pictures, textures }: ArtIndex): Record<string, FrameInfo> {
  const list: Record<string, FrameInfo> = {};
  for (const [path, { texture, frame, offset, size, scale, nine }] of Object.entries(pictures)) {
    // The area stays in pixels of the sheet, while the trim is divided by the scale: a width of 50
    // at scale 0.5 gives 100.
    const [x, y, width, height] = frame;
    list[path] = {
      sheet: textures[texture].file,
      area: { x, y, width, height },
      width: size[0],
      height: size[1],
      trim: { x: offset[0] / scale, y: offset[1] / scale, width: width / scale, height: height / scale },
      border: nine,
    };
  }
  return list;
}
