import { materials } from '../buildings/materials';
import { n, outline, type Picture, svg } from '../kit';

/**
 * A wall with a roof. `x` is the middle. `wall` is the height of the wall. `crown` is the size of the ornament, and
 * `crownAt` its height above the wall.
 */
type Part = [x: number, wall: number, width: number, height: number, crown?: number, crownAt?: number];

/** By age. The first part is at the back. */
const plans: Record<number, Part[]> = {
  1: [
    [-58, 12, 38, 22],
    [58, 12, 38, 22],
    [0, 8, 84, 40, 9],
  ],
  3: [
    [-62, 12, 40, 17],
    [62, 12, 40, 17],
    [0, 10, 84, 36, 10],
  ],
  4: [
    [-60, 29, 28, 26, 7],
    [60, 29, 28, 26, 7],
    [0, 16, 92, 28, 8],
  ],
  5: [
    [-60, 12, 36, 18],
    [60, 12, 36, 18],
    [0, 10, 80, 34, 10],
  ],
  6: [
    [-62, 10, 46, 22],
    [62, 10, 46, 22],
    [0, 16, 84, 60, 10, 33],
  ],
  7: [
    [-56, 12, 42, 22],
    [56, 12, 42, 22],
    [0, 8, 74, 42, 11],
  ],
  8: [
    [-56, 10, 42, 24],
    [56, 10, 42, 24],
    [0, 8, 74, 42, 10],
  ],
};

/** A roof like those of the age's buildings, for the top of a dialog. 380 x 380, centred on the dialog's ribbon. */
export function roof(age: number, ink: string): Picture {
  const material = materials[age]!;
  const drawn = plans[age]!.map(
    ([x, wall, width, height, crown, crownAt = height * 0.98]) =>
      material.wall(x, 0, width, wall) +
      (crown ? material.crown(x, n(2 - wall - crownAt), crown) : '') +
      material.roof(x, 2 - wall, width, height),
  ).join('');
  const whole = svg(372, 372, `<g transform="translate(186 150) scale(1.75)">${drawn}</g>`);
  return outline(whole, { color: ink, width: 4 });
}
