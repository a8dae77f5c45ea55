import type { SceneMaker } from './director';
import type { FrameInfo } from './frames';
import type { SoundPiece } from './host';
import type { Node } from './node';

/** The content of a bundle, by path. */
export interface BundleIndex {
  prefabs?: Record<string, (path: string) => Node>;
  scenes?: Record<string, SceneMaker>;
  pictures?: Record<string, FrameInfo>;
  figures?: Record<string, unknown>;
  sounds?: Record<string, SoundInfo>;
  /** This and the next two contain URLs. */
  fonts?: Record<string, string>;
  texts?: Record<string, string>;
  json?: Record<string, string>;
}

export interface SoundInfo {
  pieces: SoundPiece[];
  /** True for music. It repeats without a gap, and is downloaded only when it is played. */
  loop?: boolean;
}

/** Similar layouts that one function creates. It gets the path. */
export interface PrefabFamily {
  paths: string[];
  make(path: string): Node;
}
