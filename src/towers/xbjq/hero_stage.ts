import { type Content, node, use } from '../../engine/build';
import { Widget } from '../../engine/components';
import type { Node } from '../../engine/node';

/** Four floors of the hero's tower fill the design. */
export const floorHeight = 320;
/** Both sides come onto a floor so high above its origin. */
export const laneHeight = 150;
/** The same line above the lower edge of the floor's picture. */
const ground = 60;

/** Places in a floor's picture, measured from its lower edge, for what stands beside the fighters. */
export const inPicture = (y: number): number => y + laneHeight - ground;

/** Origin of the floor so many above the lowest one, measured from the lower edge of the screen. */
export const floorY = (place: number): number => place * floorHeight - inPicture(0);

/** The tower keeps its place on the lower edge: what stands here fits onto each other on every screen. */
export function heroStage(name: string, ...content: Content[]): Node {
  return node(name, { w: 720 }, use(Widget, { bottom: 0, horizontalCenter: 0 }), ...content);
}
