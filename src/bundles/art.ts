import type { ArtIndex } from '../../art/art_index';
import { addArt } from '../art_frames';
import type { BundleIndex } from '../engine/assets';
import { openLibrary } from '../engine/figure/figure_library';

/** Makes the pictures of a bundle known, and answers what else the workshop made for it. Nothing when it has not run. */
export function artIndex(files: Record<string, ArtIndex>): BundleIndex {
  const [art] = Object.values(files);
  if (!art) return {};
  addArt(art);
  return { sounds: art.sounds, fonts: art.fonts, figures: openLibrary(art.figures) };
}
