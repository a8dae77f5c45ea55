import { Component } from '../component';
import type { Node } from '../node';

/** Keeps touches from everything below this node. Touches inside the hole pass through to what lies there. */
export class BlockInput extends Component {
  /** A node whose rectangle is let through. */
  hole: Node | null = null;
}
