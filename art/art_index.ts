import type { SoundInfo } from '../src/engine/bundle_index';
import type { FigureLibrary } from '../src/engine/figure/figure_library';

/** The content of .cache/art/<bundle>.json, written by `npm run art`. File names are URLs relative to the page. */
export interface ArtIndex {
  /** Atlases, and pictures that have a file of their own. */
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
  /** The visible part of the picture in the texture, in pixels: left, top, width, height. */
  frame: [number, number, number, number];
  /** Position of the frame in the untrimmed picture, in pixels: left, top. */
  offset: [number, number];
  /** Size of the untrimmed picture in design units: width, height. */
  size: [number, number];
  /** Pixels per design unit. */
  scale: number;
  /** Nine-patch borders of the untrimmed picture in design units: left, top, right, bottom. */
  nine?: [number, number, number, number];
}
