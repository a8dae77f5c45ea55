import { screen } from '../engine/screen';

/** The sky ends so far above the lane. */
const landHeight = 1190;

/** For fights that the player only watches: all are seen, and they meet soon. */
export const watchedLane = () => ({
  smallLane: { player: -285, enemy: 285 },
  laneY: Math.max(screen.visibleSize.height * 0.25, screen.visibleSize.height - landHeight),
});
