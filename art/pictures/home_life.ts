/**
 * Small life of the home base: the smoke's puff, the flag's pole, and the panel behind the age's emblem in the colours
 * of each age (the first two ages share one).
 */
import { ages, circle, dark, light, linear, type Pictures, radial, rect, svg } from '../kit';

const pictures: Pictures = {
  'images/home/puff': svg(44, 44, circle(22, 22, 22, radial(['#ffffff', [0.55, '#f4f0f2dd'], '#e6e0e600']))),
  'images/home/pole': svg(
    16,
    136,
    rect(5, 10, 6, 126, 3, linear(['#b9805a', '#7a4a32'])) +
      circle(8, 8, 7, radial(['#ffe9a0', '#e8a52c'], 0.35, 0.3, 0.8)),
  ),
};

for (const age of [1, 3, 4, 5, 6, 7, 8]) {
  const color = dark(ages[age]!.accent, 0.42);
  pictures[`images/main/age/age${age}/emblem_panel`] = svg(
    96,
    96,
    rect(2, 4, 92, 90, 26, dark(color, 0.5)) +
      rect(2, 2, 92, 86, 26, light(color, 0.45)) +
      rect(6, 6, 84, 78, 22, linear([light(color, 0.12), dark(color, 0.22)])),
    { nine: [34, 34, 34, 38] },
  );
}
export default pictures;
