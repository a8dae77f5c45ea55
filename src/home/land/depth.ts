/** Draw order of what stands on the ground: lower on the map is nearer to the eye. */
export const depthOf = (y: number): number => 32767 - 20000 - Math.floor(y);
