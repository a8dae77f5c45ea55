import { host } from '../engine/host';
import type { Vec2 } from '../engine/math';
import { screen } from '../engine/screen';
import type { Size } from './thirdplatform';

/** The part of the game's space that is seen, in design units. */
export const winSize = (): Size => screen.visibleSize;

/** The window as the host measures it. */
export const frameSize = (): Size => host.windowSize;

/**
 * Turns a node's rectangle into pixels of the host. `position` is the node's lower left corner in the world; the
 * result's x is the left edge, and its y the upper edge, measured upward from the bottom.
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
