import { drawn } from './drawn';

/** Cuts off the node's children outside a shape. Unless `inverted`, touches reach them only in the node's rectangle. */
export class Mask extends drawn({
  type: 'rect' as 'rect' | 'ellipse' | 'picture',
  /** Corner radius of a rectangle. */
  radius: 0,
  /** Path of a picture, for the type "picture". The children are visible where it is opaque. */
  frame: '',
  /** Shows the children outside the shape instead. */
  inverted: false as boolean,
}) {}
