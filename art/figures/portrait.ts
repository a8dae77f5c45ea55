import sets from './index';
import { drawingOf, poseOf } from './pose';

/** A figure in a moment of an animation (0 to 1), for use in pictures: it stands on the origin and looks to the left. */
export function portrait(path: string, animation = 'idle', moment = 0): string {
  const set = sets.find(({ figures }) => figures[path]);
  const figure = set?.figures[path];
  if (!figure) throw new Error(`There is no figure "${path}"`);
  const time = moment * figure.animations[animation]!.duration;
  return drawingOf(poseOf(figure, animation, time), set.pictures);
}
