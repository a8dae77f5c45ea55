/** Small life of the home base: the smoke's puff, the flag's pole. */
import { circle, linear, type Pictures, radial, rect, svg } from '../kit';

const pictures: Pictures = {
  'images/home/puff': svg(44, 44, circle(22, 22, 22, radial(['#ffffff', [0.55, '#f4f0f2dd'], '#e6e0e600']))),
  'images/home/pole': svg(
    16,
    136,
    rect(5, 10, 6, 126, 3, linear(['#b9805a', '#7a4a32'])) +
      circle(8, 8, 7, radial(['#ffe9a0', '#e8a52c'], 0.35, 0.3, 0.8)),
  ),
};

export default pictures;
