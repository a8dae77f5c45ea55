import { Component } from '../component';
import type { Node } from '../node';

/** Blocks touches to all nodes behind this one. Touches in the hole pass through. */
export class BlockInput extends Component {
  /** A node whose rectangle is the hole. */
  hole: Node | null = null;
}
