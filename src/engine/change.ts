/** What has changed on a node since it was last drawn. */
export enum Change {
  transform = 1,
  colour = 2,
  active = 4,
  children = 8,
  content = 16,
  /** The parts of a figure have moved. */
  pose = 32,
}
