import { POSE_STRIDE, Poser } from '../../src/engine/figure/poser';
import { figurePictures, figures } from './index';

/** A figure in a moment of an animation (0 to 1), for use in pictures: it stands on the origin and looks to the left. */
export function portrait(path: string, animation = 'idle', moment = 0): string {
  const data = figures[path];
  const poser = new Poser(data);
  poser.setLooks(Object.values(data.skins)[0]);
  const played = data.animations[animation];
  const pose = poser.read([{ current: { animation: played, time: moment * played.duration } }]);
  let drawn = '';
  for (let i = 0; i < pose.length; i += POSE_STRIDE) {
    const look = data.pictures[pose[i]];
    if (!look) continue;
    const picture = figurePictures[look.frame];
    const [a, b, c, d, x, y, alpha] = Array.from(
      pose.subarray(i + 1, i + 8),
      (value) => Math.round(value * 1000) / 1000,
    );
    const scale = look.width / picture.width;
    drawn += `<g transform="matrix(${a} ${-b} ${-c} ${d} ${x} ${-y}) scale(${scale}) translate(${-picture.width / 2} ${-picture.height / 2})" opacity="${alpha}">${picture.body}</g>`;
  }
  return drawn;
}
