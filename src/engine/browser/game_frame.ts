import { director, directorEvent } from '../director';
import { pixelRatio } from './pixel_ratio';

/** Widest window that the game fills (width divided by height): an upright tablet. */
const BROADEST = 0.8;
/** Width divided by height of the game in a wider window. */
const UPRIGHT = 9 / 16;

/**
 * The part of the page that shows the game. On a phone it is the whole page, on a wide screen an upright frame in the centre.
 */
export class GameFrame {
  readonly canvas = document.createElement('canvas');
  /** CSS pixels. Not always a whole number. */
  width = 1;
  height = 1;
  /** Pixels that a notch and the phone's own controls cover. */
  covered = { top: 0, bottom: 0 };
  /** Pixels of the screen per CSS pixel. */
  private pixelRatio = 0;
  /** An invisible element as wide as `covered.top` and as high as `covered.bottom`. */
  private readonly safeArea = document.createElement('div');
  private readonly listeners = new Set<() => void>();

  constructor(readonly element: HTMLElement) {
    this.safeArea.className = 'safe-area';
    element.append(this.canvas, this.safeArea);
    this.measure();
    const observer = new ResizeObserver(() => this.measure());
    observer.observe(element.parentElement ?? document.body);
    // An iPhone tells the size of its notch only after the page has loaded or turned.
    observer.observe(this.safeArea);
    // A window that moves to another screen may keep its size, and a phone may shrink the page only after its first layout.
    director.on(directorEvent.beforeUpdate, () => {
      if (pixelRatio() !== this.pixelRatio) this.measure();
    });
  }

  /** Returns a function that removes the listener. */
  onResize(listener: () => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  private measure(): void {
    const outer = this.element.parentElement ?? document.body;
    const area = outer.getBoundingClientRect();
    const height = area.height || window.innerHeight;
    const room = area.width || window.innerWidth;
    const ratio = pixelRatio();
    const framed = room > height * BROADEST;
    // Whole pixels of the screen, or the picture would blur.
    const width = framed ? Math.round(height * UPRIGHT * ratio) / ratio : room;
    const { width: top, height: bottom } = this.safeArea.getBoundingClientRect();
    const { covered } = this;
    const isSame = width === this.width && height === this.height && ratio === this.pixelRatio;
    if (isSame && top === covered.top && bottom === covered.bottom) return;
    this.pixelRatio = ratio;
    this.width = width;
    this.height = height;
    this.covered = { top, bottom };
    this.element.classList.toggle('framed', framed);
    this.element.style.width = `${width}px`;
    this.element.style.height = `${height}px`;
    for (const listener of this.listeners) listener();
  }
}
