import type { Rect } from './math';

/** Position of a picture in its sheet (a texture file), and its size. */
export interface FrameInfo {
  /** URL of the sheet. */
  sheet: string;
  /** Rectangle in the sheet in pixels. The origin is the upper left corner. */
  area: Rect;
  /** Size of the whole picture in units. The area may have more pixels. */
  width: number;
  height: number;
  /** The area's place in the whole picture, in units from the upper left corner. Without it, the area is the whole picture. */
  trim?: Rect;
  /** Nine-patch margins in units: left, top, right, bottom. */
  border?: [number, number, number, number];
}

const known = new Map<string, FrameInfo>();

/** The pictures of all loaded bundles, by path. */
export const frames = {
  add(list: Record<string, FrameInfo>): void {
    for (const path in list) known.set(path, list[path]);
  },
  find(path: string): FrameInfo | null {
    return known.get(path) ?? null;
  },
  paths(): string[] {
    return [...known.keys()];
  },
};
