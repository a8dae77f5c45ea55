/** Returns the `zIndex` for an object on the ground. Objects lower on the map are in front. */
export const depthOf = (y: number): number => 32767 - 20000 - Math.floor(y);
