import type { Rect } from './math';

/** Where a picture lies in its sheet, and how large it is in units. */
export interface FrameInfo {
  /** Url of the sheet's file. */
  sheet: string;
  /** The picture's rectangle in the sheet, in pixels, measured from the sheet's upper left corner. */
  area: Rect;
  /** Size in units; a sheet drawn at double density has an area twice as large. */
  width: number;
  height: number;
  /** Where the area lies in the whole picture, in units from its upper left corner, if it is not all of it. */
  trim?: Rect;
  /** Nine-patch margins in units: left, top, right, bottom. */
  border?: [number, number, number, number];
}

const known = new Map<string, FrameInfo>();

/** All pictures by path, as far as their bundles are loaded. */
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
