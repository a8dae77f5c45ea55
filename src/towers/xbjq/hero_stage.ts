import { type Content, node, use } from '../../engine/build';
import { Widget } from '../../engine/components';
import type { Node } from '../../engine/node';

/** Four floors fill the design height of 1280. */
export const floorHeight = 320;
/** Y of the spawn points, measured from the floor's origin. */
export const laneHeight = 150;
/** Y of the spawn points, measured from the lower edge of the floor's picture. */
const ground = 60;

/** Converts a y from the lower edge of the floor's picture to a y from the floor's origin. */
export const inPicture = (y: number): number => y + laneHeight - ground;

/** Y of a floor's origin, measured from the lower edge of the screen. `place` 0 is the lowest visible floor. */
export const floorY = (place: number): number => place * floorHeight - inPicture(0);

/** Aligns its content with the lower edge of the screen, so that the battle and the tower fit on every screen size. */
export function heroStage(name: string, ...content: Content[]): Node {
  return node(name, { w: 720 }, use(Widget, { bottom: 0, horizontalCenter: 0 }), ...content);
}
