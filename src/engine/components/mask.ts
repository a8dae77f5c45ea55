import { drawn } from './drawn';

/** Shows the node's children only inside its rectangle, rounded rectangle, ellipse or picture; touches as well. */
export class Mask extends drawn({
  type: 'rect' as 'rect' | 'ellipse' | 'picture',
  /** Corner radius of a rectangle. */
  radius: 0,
  /** Path of the picture whose opaque parts let the children be seen. */
  frame: '',
  /** Shows what lies outside instead. */
  inverted: false as boolean,
}) {}
