/*
 * Measures SVG markup by letting resvg compute its bounding box on a throwaway page, then shifts
 * the box back to the shapes' own origin.
 */
import { Resvg } from '@resvg/resvg-js';

const room = 400;

/** The bounding box of SVG shapes, including their strokes but without filters. */
export function extentOf(shapes: string): { x: number; y: number; width: number; height: number } {
  // Paint references such as url(#a) turn black, so shapes need no gradient definitions to be
  // measured.
  const plain = shapes.replaceAll(/ filter="[^"]*"/g, '').replaceAll(/url\(#[^)]*\)/g, '#000');
  const page = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${room * 2}" height="${room * 2}"><g transform="translate(${room} ${room})">${plain}</g></svg>`;
  const box = new Resvg(page, { font: { loadSystemFonts: false } }).getBBox();
  if (!box) throw new Error(`These shapes draw nothing: ${shapes.slice(0, 200)}`);
  return { x: box.x - room, y: box.y - room, width: box.width, height: box.height };
}
