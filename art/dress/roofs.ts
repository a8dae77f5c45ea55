import { materials } from '../buildings/materials';
import { n, outline, type Picture, svg } from '../kit';

/** A part of a roof: its middle, the height of its wall, the roof's width and height, and the size of its crown. */
type Part = [x: number, wall: number, width: number, height: number, crown?: number, crownAt?: number];

/** The homes' own roofs, from behind to the front. */
const plans: Record<number, Part[]> = {
  1: [
    [-52, 14, 34, 22],
    [52, 14, 34, 22],
    [0, 10, 74, 40, 9],
  ],
  3: [
    [-56, 14, 34, 18],
    [56, 14, 34, 18],
    [0, 12, 74, 36, 10],
  ],
  4: [
    [-54, 26, 26, 34, 9],
    [54, 26, 26, 34, 9],
    [0, 12, 74, 34, 10],
  ],
  5: [
    [-52, 14, 30, 18],
    [52, 14, 30, 18],
    [0, 12, 70, 34, 10],
  ],
  6: [
    [-56, 12, 40, 20],
    [56, 12, 40, 20],
    [0, 18, 74, 60, 11, 33],
  ],
  7: [
    [-50, 14, 36, 22],
    [50, 14, 36, 22],
    [0, 10, 66, 42, 11],
  ],
  8: [
    [-50, 12, 36, 24],
    [50, 12, 36, 24],
    [0, 10, 66, 42, 10],
  ],
};

/** The roof of the age's homes, to stand on the sign of a dialog: 380 x 380, the sign's middle is its middle. */
export function roof(age: number, ink: string): Picture {
  const material = materials[age]!;
  const drawn = plans[age]!.map(
    ([x, wall, width, height, crown, crownAt = height * 0.98]) =>
      material.wall(x, 0, width, wall) +
      (crown ? material.crown(x, n(2 - wall - crownAt), crown) : '') +
      material.roof(x, 2 - wall, width, height),
  ).join('');
  const whole = svg(372, 372, `<g transform="translate(186 150) scale(2)">${drawn}</g>`);
  return outline(whole, { color: ink, width: 4 });
}
