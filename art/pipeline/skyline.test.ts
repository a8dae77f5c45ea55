/*
 * Packs 300 boxes of mixed sizes, and checks that the pages hold exactly these boxes, inside the
 * page and without a shared pixel.
 */
import { expect, test } from 'vitest';
import { seededRandom } from '../scenery/scenery';
import { pack } from './skyline';

test('packed pictures never overlap, and none is missing', () => {
  const roll = seededRandom(4);
  // The powers make small boxes more frequent: a roll of 0.5 gives width 55 and height 80.
  const boxes = Array.from({ length: 300 }, () => ({
    width: 5 + Math.floor(roll() ** 3 * 400),
    height: 5 + Math.floor(roll() ** 2 * 300),
  }));
  const pages = pack(boxes, (box) => box, 900);
  expect(pages.flatMap((page) => page.places.map((place) => place.item)).sort(byArea)).toEqual(
    [...boxes].sort(byArea),
  );
  for (const { width, height, places } of pages) {
    expect(Math.max(width, height)).toBeLessThanOrEqual(900);
    const taken = new Uint8Array(width * height);
    for (const { x, y, item } of places) {
      expect(x + item.width <= width && y + item.height <= height).toBe(true);
      for (let row = y; row < y + item.height; row++)
        for (let column = x; column < x + item.width; column++)
          if (taken[row * width + column]++) throw new Error(`Two pictures overlap at ${column}, ${row}`);
    }
  }
});

/**
 * `pack` changes the order, so both lists are sorted. Boxes that tie here have the same size.
 */
const byArea = (a: { width: number; height: number }, b: { width: number; height: number }) =>
  a.width * a.height - b.width * b.height || a.width - b.width;
