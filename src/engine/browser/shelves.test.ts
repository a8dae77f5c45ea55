/*
 * Puts 2000 boxes of varied but repeatable sizes into one page while removing others, and compares
 * each place with the page's edges and the boxes still standing.
 */
import { expect, test } from 'vitest';
import { Shelves } from './shelves';

test('boxes never overlap, and a page without boxes has all its room again', () => {
  const page = new Shelves(400, 200);
  const standing: { x: number; y: number; width: number; height: number }[] = [];
  // Widths run from 5 to 94 and heights from 5 to 41. For example, i = 1 gives 94 × 6.
  const size = (i: number, most: number) => 5 + ((i * 7919) % most);
  for (let i = 0; i < 2000; i++) {
    const [width, height] = [size(i, 90), size(i, 37)];
    const place = page.add(width, height);
    if (place) {
      const { x, y } = place;
      expect(x + width <= 400 && y + height <= 200).toBe(true);
      const clash = standing.find(
        (b) => x < b.x + b.width && b.x < x + width && y < b.y + b.height && b.y < y + height,
      );
      expect(clash).toBeUndefined();
      standing.push({ x, y, width, height });
    }
    if (!place || i % 3 === 0) {
      const [old] = standing.splice((i * 31) % standing.length, 1);
      page.remove(old.x, old.y, old.width);
    }
  }
  // Removal merges the gaps until all shelves are gone.
  for (const { x, y, width } of standing) page.remove(x, y, width);
  expect(page.isEmpty).toBe(true);
  expect(page.add(400, 200)).toEqual({ x: 0, y: 0 });
});
