export interface Box {
  width: number;
  height: number;
}
export interface Page<T> {
  width: number;
  height: number;
  places: { x: number; y: number; item: T }[];
}

/** Page widths to try, relative to the side of a square page. The best one saves memory on phones. */
const WIDTHS = [1, 0.8, 0.85, 0.9, 0.95, 1.05, 1.1, 1.15, 1.2, 1.3, 1.4];

/** Packs boxes into pages. Tries several widths, and takes the result with the fewest pages and the smallest area. */
export function pack<T>(items: T[], sizeOf: (item: T) => Box, maxSide: number): Page<T>[] {
  const area = items.reduce((sum, item) => sum + sizeOf(item).width * sizeOf(item).height, 0);
  const widest = Math.max(...items.map((item) => sizeOf(item).width));
  const full = Math.sqrt(area * 1.08);
  const sides = WIDTHS.map((part) => Math.min(maxSide, Math.max(widest, Math.ceil(full * part))));
  const tries = [...new Set(sides)].map((side) => packWithWidth(items, sizeOf, side, maxSide));
  const areaOf = (pages: Page<T>[]) => pages.reduce((sum, { width, height }) => sum + width * height, 0);
  return tries.reduce((best, each) =>
    each.length < best.length || (each.length === best.length && areaOf(each) < areaOf(best)) ? each : best,
  );
}

/** Places the boxes from the tallest to the shortest, each at the smallest possible y. */
function packWithWidth<T>(items: T[], sizeOf: (item: T) => Box, side: number, maxSide: number): Page<T>[] {
  const tallFirst = [...items].sort(
    (a, b) => sizeOf(b).height - sizeOf(a).height || sizeOf(b).width - sizeOf(a).width,
  );
  const pages: Page<T>[] = [];
  let remaining = tallFirst;
  while (remaining.length > 0) {
    const page: Page<T> = { width: side, height: 0, places: [] };
    const heights = new Uint16Array(side);
    const nextPage: T[] = [];
    for (const item of remaining) {
      const { width, height } = sizeOf(item);
      const spot = lowestSpot(heights, width);
      if (spot.y + height > maxSide) {
        nextPage.push(item);
        continue;
      }
      heights.fill(spot.y + height, spot.x, spot.x + width);
      page.places.push({ ...spot, item });
      page.height = Math.max(page.height, spot.y + height);
    }
    if (page.places.length === 0)
      throw new Error(`A picture is larger than ${maxSide} pixels: give it \`alone\``);
    pages.push(page);
    remaining = nextPage;
  }
  return pages;
}

function lowestSpot(heights: Uint16Array, width: number): { x: number; y: number } {
  let best = { x: 0, y: Number.POSITIVE_INFINITY };
  for (let x = 0; x + width <= heights.length; x += x > 0 && heights[x] === heights[x - 1] ? 4 : 1) {
    let y = 0;
    for (let i = x; i < x + width && y < best.y; i++) y = Math.max(y, heights[i]!);
    if (y < best.y) best = { x, y };
  }
  return best;
}
