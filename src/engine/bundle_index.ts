import type { SceneMaker } from './director';
import type { FrameInfo } from './frames';
import type { SoundPiece } from './host';
import type { Node } from './node';

/** What a bundle holds, by path. Urls are those of the page's own files. */
export interface BundleIndex {
  prefabs?: Record<string, (path: string) => Node>;
  scenes?: Record<string, SceneMaker>;
  pictures?: Record<string, FrameInfo>;
  figures?: Record<string, unknown>;
  sounds?: Record<string, SoundInfo>;
  /** Urls of files. */
  fonts?: Record<string, string>;
  texts?: Record<string, string>;
  json?: Record<string, string>;
}

export interface SoundInfo {
  pieces: SoundPiece[];
  /** Repeats without a seam, and is long: it is fetched when it is to be heard. */
  loop?: boolean;
}

/** Many layouts of one kind, made by one function that looks at the path. */
export interface PrefabFamily {
  paths: string[];
  make(path: string): Node;
}
