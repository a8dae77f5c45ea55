import { host } from '../engine/host';
import type { Vec2 } from '../engine/math';
import { screen } from '../engine/screen';
import type { Size } from './thirdplatform';

/** The visible size in design units. */
export const winSize = (): Size => screen.visibleSize;

/** The size of the window in the host's pixels. */
export const frameSize = (): Size => host.windowSize;

/**
 * Converts a node's rectangle to the host's pixels. `position` is the node's lower left corner in world coordinates.
 * `outPosition` is the upper left corner, with y measured upwards from the bottom.
 */
export function toPixels(position: Vec2, size: Size, target: Size, outPosition: Vec2, outSize: Size): void {
  const win = winSize();
  const scaleX = target.width / win.width;
  const scaleY = target.height / win.height;
  outPosition.x = position.x * scaleX;
  outPosition.y = (position.y + size.height) * scaleY;
  outSize.width = size.width * scaleX;
  outSize.height = size.height * scaleY;
}
