import { host } from './host';
import type { Vec2 } from './math';
import type { Node } from './node';

interface Size {
  width: number;
  height: number;
}

export interface ScreenFit extends Size {
  /** True if the whole width of the design must be visible. `fitHeight` is the same for its height. */
  fitWidth: boolean;
  fitHeight: boolean;
}

/** How the design is fitted into the window. The origin of the world is the lower left corner of the window. */
export const screen = {
  designSize: { width: 720, height: 1280 } as Size,
  /** Size of the window in units. The scene's root has this size. */
  visibleSize: { width: 720, height: 1280 } as Size,
  /** Units at the upper and lower edge that a notch or the phone's own controls cover. A `Widget` keeps clear of them. */
  covered: { top: 0, bottom: 0 },
  /** The window's pixels per unit. */
  scale: 1,
  /** False accepts only one finger at a time. */
  multiTouch: true,

  /** Fits the design into the window. Called by `director.fitScreen`. */
  fit({ width, height, fitWidth, fitHeight }: ScreenFit): void {
    const window = host.windowSize;
    const scaleX = window.width / width;
    const scaleY = window.height / height;
    const scale =
      fitWidth === fitHeight
        ? fitWidth
          ? Math.min(scaleX, scaleY)
          : Math.max(scaleX, scaleY)
        : fitWidth
          ? scaleX
          : scaleY;
    screen.designSize = { width, height };
    screen.scale = scale || 1;
    // The whole window is used. A phone that is longer than the design shows more of the world.
    screen.visibleSize = { width: window.width / screen.scale, height: window.height / screen.scale };
    const { top = 0, bottom = 0 } = host.covered ?? {};
    screen.covered = { top: top / screen.scale, bottom: bottom / screen.scale };
  },

  /** Gives a scene's root the size of the window. */
  place(root: Node): void {
    const { width, height } = screen.visibleSize;
    root.setSize(width, height);
    root.setPosition(width * root.anchorX, height * root.anchorY);
  },

  /** Converts pixels from the window's upper left corner to the world. */
  fromWindow(x: number, y: number): Vec2 {
    return {
      x: x / screen.scale,
      y: screen.visibleSize.height - y / screen.scale,
    };
  },

  toWindow(point: Vec2): Vec2 {
    return {
      x: point.x * screen.scale,
      y: (screen.visibleSize.height - point.y) * screen.scale,
    };
  },
};
