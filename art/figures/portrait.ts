import sets from './index';
import { drawingOf, poseOf } from './pose';

/**
 * Draws a figure for use in other pictures. It stands on the origin and looks to the left. `moment` is 0 at the start of
 * the animation and 1 at its end.
 */
export function portrait(path: string, animation = 'idle', moment = 0): string {
  const set = sets.find(({ figures }) => figures[path]);
  const figure = set?.figures[path];
  if (!figure) throw new Error(`There is no figure "${path}"`);
  const time = moment * figure.animations[animation]!.duration;
  return drawingOf(poseOf(figure, animation, time), set.pictures);
}
