import { clip, type Picture, rect } from '../kit';
import type { AgeSet } from './set';

/** How much of a picture's middle is left to be stretched. */
const rest = 8;

/** Takes out what only repeats itself between the left and the right border: players wait for every pixel. */
function withoutMiddle(picture: Picture): Picture {
  const { width, height, body, nine } = picture;
  if (!nine) return picture;
  const [left, , right] = nine;
  const begin = left + rest / 2;
  const end = width - right - rest / 2;
  if (end <= begin) return picture;
  const part = (x: number, w: number) => clip(rect(x, 0, w, height, 0, '#000000'));
  return {
    ...picture,
    width: width - (end - begin),
    body:
      `<g clip-path="${part(0, begin)}">${body}</g>` +
      `<g transform="translate(${begin - end} 0)"><g clip-path="${part(end, width - end)}">${body}</g></g>`,
  };
}

export const compact = (set: AgeSet): AgeSet =>
  Object.fromEntries(Object.entries(set).map(([file, picture]) => [file, withoutMiddle(picture)]));
