/** What lies under and over the fighters: images/battle/bar_back and bar_fill, shadow. White parts take a side's colour. */
import { ellipse, type Pictures, radial, rect, svg } from '../kit';

const pictures: Pictures = {
  'images/battle/bar_back': svg(64, 16, rect(0, 0, 64, 16, 8, '#2a1440d0'), { nine: [8, 7, 8, 7] }),
  'images/battle/bar_fill': svg(32, 10, rect(0, 0, 32, 10, 5, '#d8d8e4') + rect(0, 0, 32, 6, 3, '#ffffff'), {
    nine: [5, 4, 5, 4],
  }),
  'images/battle/shadow': svg(
    128,
    44,
    ellipse(
      64,
      22,
      64,
      22,
      radial([
        [0, '#ffffffe0'],
        [0.6, '#ffffffb0'],
        [1, '#ffffff00'],
      ]),
    ),
    { scale: 1 },
  ),
};

export default pictures;
