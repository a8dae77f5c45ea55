interface Gap {
  x: number;
  width: number;
}

interface Shelf {
  y: number;
  height: number;
  /** The free parts, from left to right. */
  gaps: Gap[];
}

/** Heights are rounded up to a multiple of this, so that texts of similar size share a shelf. */
const STEP = 8;
/** A shelf can be higher than its boxes by this factor. */
const ROOMY = 1.4;

/** Allocates places for boxes in a page. The page is divided into shelves (rows). */
export class Shelves {
  private readonly shelves: Shelf[] = [];

  constructor(
    readonly width: number,
    readonly height: number,
  ) {}

  get isEmpty(): boolean {
    return !this.shelves.length;
  }

  /** Returns the upper left corner of the new box. Null if the page is full. */
  add(width: number, height: number): { x: number; y: number } | null {
    const fits = ({ gaps }: Shelf): boolean => gaps.some((gap) => gap.width >= width);
    const open = this.shelves.filter((shelf) => shelf.height >= height && fits(shelf));
    open.sort((a, b) => a.height - b.height);
    const [lowest] = open;
    const isClose = lowest && lowest.height <= Math.max(height * ROOMY, height + STEP);
    const shelf = isClose ? lowest : (this.build(width, height) ?? lowest);
    if (!shelf) return null;
    const gap = shelf.gaps.find((each) => each.width >= width)!;
    const { x } = gap;
    gap.x += width;
    gap.width -= width;
    return { x, y: shelf.y };
  }

  /** Removes a box. */
  remove(x: number, y: number, width: number): void {
    const shelf = this.shelves.find((each) => each.y === y)!;
    const gaps = [...shelf.gaps, { x, width }].filter((gap) => gap.width).sort((a, b) => a.x - b.x);
    shelf.gaps = [];
    for (const gap of gaps) {
      const last = shelf.gaps.at(-1);
      if (last && last.x + last.width === gap.x) last.width += gap.width;
      else shelf.gaps.push(gap);
    }
    // Removes empty shelves at the end, so that new ones can have another height.
    while (this.shelves.at(-1)?.gaps[0]?.width === this.width) this.shelves.pop();
  }

  private build(width: number, height: number): Shelf | undefined {
    const last = this.shelves.at(-1);
    const y = last ? last.y + last.height : 0;
    if (width > this.width || y + height > this.height) return undefined;
    const rounded = Math.min(Math.ceil(height / STEP) * STEP, this.height - y);
    const shelf = { y, height: rounded, gaps: [{ x: 0, width: this.width }] };
    this.shelves.push(shelf);
    return shelf;
  }
}
