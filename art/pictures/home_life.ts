/** Small life of the home base: the smoke's puff, the flag's pole, the bubble above a roof. */
import { circle, linear, type Pictures, path, radial, rect, svg } from '../kit';

const pictures: Pictures = {
  'images/home/puff': svg(44, 44, circle(22, 22, 22, radial(['#ffffff', [0.55, '#f4f0f2dd'], '#e6e0e600']))),
  'images/home/pole': svg(
    16,
    136,
    rect(5, 10, 6, 126, 3, linear(['#b9805a', '#7a4a32'])) +
      circle(8, 8, 7, radial(['#ffe9a0', '#e8a52c'], 0.35, 0.3, 0.8)),
  ),
  // Stands on the roof of a building that has something to give.
  'images/home/bubble': svg(140, 44, waiting(0, '#8a5a34') + waiting(3, linear(['#ffffff', '#fff0d6']))),
};

/** A bubble that points down; `edge` leaves as much free around it. */
function waiting(edge: number, fill: string): string {
  const [width, height] = [140 - edge * 2, 37 - edge * 2];
  const tip = path(`M${58 + edge} 30H${82 - edge}L70 ${44 - edge * 1.6}Z`, fill);
  return rect(edge, edge, width, height, height / 2, fill) + tip;
}

export default pictures;
