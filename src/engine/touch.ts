import { BlockInput } from './components/block_input';
import { Mask } from './components/mask';
import { director } from './director';
import { contains, type Vec2 } from './math';
import type { Node } from './node';

/**
 * The events that a finger gives to nodes. They go down from the scene's root as "capture-touch-start" and so on,
 * then up from the touched node as "touch-start" and so on. A `TouchEvent` is their argument.
 */
export const touchEvent = {
  start: 'touch-start',
  move: 'touch-move',
  end: 'touch-end',
  cancel: 'touch-cancel',
} as const;

/** One finger (or mouse button) on the screen, from its start to its end. */
export class TouchEvent {
  /** Places are in the world. */
  readonly start: Vec2;
  readonly position: Vec2;
  /** Where the finger was at the event before this one. */
  readonly previous: Vec2;
  /** The node that the finger went down on. */
  target: Node;
  /** @internal */ stopped = false;
  /** @internal */ taker: Node | null = null;

  constructor(
    readonly id: number,
    target: Node,
    position: Vec2,
  ) {
    this.target = target;
    this.start = { ...position };
    this.position = { ...position };
    this.previous = { ...position };
  }

  /** Movement since the event before this one. */
  get movement(): Vec2 {
    return { x: this.position.x - this.previous.x, y: this.position.y - this.previous.y };
  }

  /** No further node hears of this one event. */
  stop(): void {
    this.stopped = true;
  }

  /** From now on only `node` gets this finger's events; the node that had it gets "touch-cancel". */
  takeOver(node: Node): void {
    this.taker = node;
  }
}

type Kind = 'start' | 'move' | 'end' | 'cancel';

interface Waiting {
  kind: Kind;
  id: number;
  x: number;
  y: number;
}

const captureEvent = {
  start: 'capture-touch-start',
  move: 'capture-touch-move',
  end: 'capture-touch-end',
  cancel: 'capture-touch-cancel',
} as const;
const heard = [...Object.values(touchEvent)];
void [BlockInput, Mask, director, contains, heard, captureEvent, null as Waiting | null];
