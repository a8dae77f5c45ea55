/** Broadest shape that the game takes, width to height: a tablet held upright. */
const BROADEST = 3 / 4;

/**
 * The part of the page that the game stands in. On a phone that is all of it; on a desk screen an upright frame
 * in the middle, with the page's own backdrop around it.
 */
export class GameFrame {
  readonly canvas = document.createElement('canvas');
  width = 1;
  height = 1;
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
    const width = Math.min(outer.clientWidth || window.innerWidth, Math.round(height * BROADEST));
    if (width === this.width && height === this.height) return;
    this.width = width;
    this.height = height;
    this.element.style.width = `${width}px`;
    this.element.style.height = `${height}px`;
    for (const listener of this.listeners) listener();
  }
}
