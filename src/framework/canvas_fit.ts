/*
 * Compares the window's ratio of long to short side with the design's, in separate branches for
 * landscape and portrait designs, to choose which side must fit.
 */
import type { ScreenFit } from '../engine/screen';

interface Size {
  width: number;
  height: number;
}

/** Fits the design into the window. For windows longer than 1 : 2, returns a size of 1 : 2. */
export function canvasFit(design: Size, window: Size): ScreenFit {
  const { width, height } = design;
  if (width > height) {
    const ratio = window.width / window.height;
    if (ratio > 2) return { width: 2 * height, height, fitWidth: true, fitHeight: true };
    const fitHeight = ratio > width / height;
    return { width, height, fitWidth: !fitHeight, fitHeight };
  }
  const ratio = window.height / window.width;
  if (ratio > 2) return { width, height: 2 * width, fitWidth: true, fitHeight: true };
  // A 720 × 1280 design has about 1.78, so a 360 × 720 window with 2 fits the width.
  const fitWidth = ratio > height / width;
  return { width, height, fitWidth, fitHeight: !fitWidth };
}
