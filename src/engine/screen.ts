import { host } from './host';
import type { Vec2 } from './math';
import type { Node } from './node';

interface Size {
  width: number;
  height: number;
}

export interface ScreenFit extends Size {
  /** The whole width (height) of the design is visible. */
  fitWidth: boolean;
  fitHeight: boolean;
}

/** How the design lies on the window. The world's origin is the lower left corner of what is visible. */
export const screen = {
  designSize: { width: 720, height: 1280 } as Size,
  /** What of the world is seen, in units; the scene's root has this size. */
  visibleSize: { width: 720, height: 1280 } as Size,
  /** Units at the upper and lower edge that the phone keeps for itself: a `Widget` stays clear of them. */
  covered: { top: 0, bottom: 0 },
  /** Window pixels of one unit. */
  scale: 1,
  /** Takes more than one finger at a time. */
  multiTouch: true,

  /** Lays the design on the window. The game calls `director.fitScreen`. */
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
    // Always all of the window: a phone that is longer than the design sees more of the world, no bare edges.
    screen.visibleSize = { width: window.width / screen.scale, height: window.height / screen.scale };
    const { top = 0, bottom = 0 } = host.covered ?? {};
    screen.covered = { top: top / screen.scale, bottom: bottom / screen.scale };
  },

  /** Lets a scene's root fill what is visible. */
  place(root: Node): void {
    const { width, height } = screen.visibleSize;
    root.setSize(width, height);
    root.setPosition(width * root.anchorX, height * root.anchorY);
  },

  /** A place of the window, measured in its pixels from the upper left corner, in the world. */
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
