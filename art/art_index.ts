import type { SoundInfo } from '../src/engine/bundle_index';
import type { FigureLibrary } from '../src/engine/figure/figure_library';

/** What `npm run art` writes to .cache/art/<bundle>.json. File names are URLs relative to the page. */
export interface ArtIndex {
  /** Atlas files and pictures that stand alone. */
  textures: { file: string; width: number; height: number }[];
  pictures: Record<string, PictureEntry>;
  sounds: Record<string, SoundInfo>;
  /** Jointed figures by path ("spine/…"). */
  figures: FigureLibrary;
  /** Font family name → file. */
  fonts: Record<string, string>;
}

export interface PictureEntry {
  /** Index into `textures`. */
  texture: number;
  /** Pixels in the texture: left, top, width, height. */
  frame: [number, number, number, number];
  /** Where the frame's upper left corner lies in the whole picture, in pixels. */
  offset: [number, number];
  /** Size of the whole picture in design units. */
  size: [number, number];
  /** Pixels per design unit. */
  scale: number;
  /** Nine-patch borders of the whole picture in design units: left, top, right, bottom. */
  nine?: [number, number, number, number];
}
