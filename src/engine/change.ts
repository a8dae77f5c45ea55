/** What has changed on a node since the picture last looked. */
export enum Change {
  transform = 1,
  colour = 2,
  active = 4,
  children = 8,
  content = 16,
  /** Only the parts of a figure have moved. */
  pose = 32,
}
