/** Widest window that the game fills (width divided by height): an upright tablet. */
const BROADEST = 0.8;
/** Width divided by height of the game in a wider window. */
const UPRIGHT = 9 / 16;

/**
 * The part of the page that shows the game. On a phone it is the whole page, on a wide screen an upright frame in the centre.
 */
export class GameFrame {
  readonly canvas = document.createElement('canvas');
  width = 1;
  height = 1;
  /** Pixels that a notch and the phone's own controls cover. */
  covered = { top: 0, bottom: 0 };
  private readonly listeners = new Set<() => void>();

  constructor(readonly element: HTMLElement) {
    element.append(this.canvas);
    this.measure();
    new ResizeObserver(() => this.measure()).observe(element.parentElement ?? document.body);
  }

  /** Returns a function that removes the listener. */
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
    // The style sheet sets these to the phone's safe area.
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
