import type { Node } from '../../engine/node';
import { type Tween, tween } from '../../engine/tween';

const beat = (node: Node): Tween<Node> => tween(node).scaleTo(0.5, 1.2).scaleTo(0.5, 1);

/** Grows and shrinks without end. */
export function pulse(node: Node): void {
  tween(node).repeatForever(beat(node)).start();
}

/** Animates an amount that has increased: it drops into its place and then pulses. */
export function swell(node: Node): void {
  node.scale = 5;
  tween(node).scaleTo(0.2, 1).delay(0.5).repeatForever(beat(node)).start();
}
