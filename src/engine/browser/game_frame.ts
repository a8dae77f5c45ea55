/** Broadest window that the game fills, width to height: a tablet held upright. */
const BROADEST = 0.8;
/** Shape of the game in a broader window. */
const UPRIGHT = 9 / 16;

/**
 * The part of the page that the game stands in. On a phone that is all of it; on a desk screen an upright frame
 * in the middle, with the page's own backdrop around it.
 */
export class GameFrame {
  readonly canvas = document.createElement('canvas');
  width = 1;
  height = 1;
  /** What a notch and the phone's own controls take of it. */
  covered = { top: 0, bottom: 0 };
  private readonly listeners = new Set<() => void>();

  constructor(readonly element: HTMLElement) {
    element.append(this.canvas);
    this.measure();
    new ResizeObserver(() => this.measure()).observe(element.parentElement ?? document.body);
  }

  /** Answers how to stop listening. */
  onResize(listener: () => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  private measure(): void {
    const outer = this.element.parentElement ?? document.body;
    const height = outer.clientHeight || window.innerHeight;
    const room = outer.clientWidth || window.innerWidth;
    const framed = room > height * BROADEST;
    const width = framed ? Math.round(height * UPRIGHT) : room;
    // The page's style sheet knows them.
    const { scrollPaddingTop, scrollPaddingBottom } = getComputedStyle(this.element);
    const [top, bottom] = [scrollPaddingTop, scrollPaddingBottom].map(
      (length) => Number.parseFloat(length) || 0,
    );
    const { covered } = this;
    const isSame = width === this.width && height === this.height;
    if (isSame && top === covered.top && bottom === covered.bottom) return;
    this.width = width;
    this.height = height;
    this.covered = { top, bottom };
    this.element.classList.toggle('framed', framed);
    this.element.style.width = `${width}px`;
    this.element.style.height = `${height}px`;
    for (const listener of this.listeners) listener();
  }
}
