/** Details of the home base: smoke, the pole of a flag, and the bubble above a roof. */
import { circle, linear, type Pictures, path, radial, rect, svg } from '../kit';

const pictures: Pictures = {
  'images/home/puff': svg(44, 44, circle(22, 22, 22, radial(['#ffffff', [0.55, '#f4f0f2dd'], '#e6e0e600']))),
  'images/home/pole': svg(
    16,
    136,
    rect(5, 10, 6, 126, 3, linear(['#b9805a', '#7a4a32'])) +
      circle(8, 8, 7, radial(['#ffe9a0', '#e8a52c'], 0.35, 0.3, 0.8)),
  ),
  // Shown above a building with income to collect.
  'images/home/bubble': svg(140, 44, bubble(0, '#8a5a34') + bubble(3, linear(['#ffffff', '#fff0d6']))),
};

/** A bubble that points down. `inset` is the free space around it. */
function bubble(inset: number, fill: string): string {
  const [width, height] = [140 - inset * 2, 37 - inset * 2];
  const tip = path(`M${58 + inset} 30H${82 - inset}L70 ${44 - inset * 1.6}Z`, fill);
  return rect(inset, inset, width, height, height / 2, fill) + tip;
}

export default pictures;
