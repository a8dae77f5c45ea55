import { clip, type Picture, rect } from '../kit';
import type { AgeSet } from './set';

/** Width that remains between the left and the right border. The game stretches this part. */
const stretchedWidth = 8;

/** Cuts most of the middle out of a nine-patch picture, because it only repeats and makes the download larger. */
function withoutMiddle(picture: Picture): Picture {
  const { width, height, body, nine } = picture;
  if (!nine) return picture;
  const [left, , right] = nine;
  const begin = left + stretchedWidth / 2;
  const end = width - right - stretchedWidth / 2;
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
