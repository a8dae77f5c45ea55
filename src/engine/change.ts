/** Kinds of changes since a node was last drawn. The values are bits, so they can be combined. */
export enum Change {
  transform = 1,
  colour = 2,
  active = 4,
  children = 8,
  content = 16,
  /** The parts of a figure have moved. */
  pose = 32,
}
