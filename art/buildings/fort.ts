/** Parts of the bases in a battle: a gatehouse at the lane, a keep behind it, and a small tower at the far end. */
import { ages, circle, dark, ellipse, filter, light, line, linear, path, rect } from '../kit';
import { type Material, materials } from './materials';

export interface Fort {
  material: Material;
  /** Colour of the rubble. */
  color: string;
  /** Degrees by which all colours turn on the colour wheel. */
  hue?: number;
}

const ofAge = (age: number, hue?: number): Fort => ({
  material: materials[age]!,
  color: ages[age]!.wall,
  hue,
});

/** By number of the battlefield: 1 to 7 are those ages, and 11 is age 8. The others recolour the fort of an age. */
export const forts: Record<number, Fort> = {
  1: ofAge(1),
  2: ofAge(2),
  3: ofAge(3),
  4: ofAge(4),
  5: ofAge(5),
  6: ofAge(6),
  7: ofAge(7),
  8: ofAge(4, 290),
  9: ofAge(5, 335),
  10: ofAge(4, 200),
  11: ofAge(8),
  12: ofAge(4, 40),
  13: ofAge(3, 330),
};

export const gateWidth = 104;
export const keepWidth = 84;
export const turretWidth = 52;

export const gatehouse = ({ material: m }: Fort): string => m.wall(0, 0, gateWidth, 92) + m.door(0, 0, 40);
export const keep = ({ material: m }: Fort): string =>
  m.wall(0, 0, keepWidth, 176) + m.window(-17, -128, 15) + m.window(17, -128, 15);
export const turret = ({ material: m }: Fort): string =>
  m.wall(0, 0, turretWidth, 112) + m.window(0, -66, 13);
export const top = ({ material: m }: Fort, width: number, height: number): string =>
  m.roof(0, 0, width, height);
export const footing = ({ material: m }: Fort): string => m.base(0, 8, 262, 18);

/** Cracks for a wall that stands on the origin. `worse` adds more cracks and holes. */
export function cracks(width: number, height: number, worse: boolean): string {
  const [w, h] = [width / 2, height];
  const crack = (d: string) =>
    line(d, '#2a1440', 3.4, 'opacity=".62"') +
    line(d, '#ffffff', 1.2, 'opacity=".3" transform="translate(2 1.5)"');
  const n = (value: number) => Math.round(value);
  const thin = crack(
    `M${n(-w * 0.8)} ${n(-h * 0.92)}L${n(-w * 0.5)} ${n(-h * 0.8)}L${n(-w * 0.62)} ${n(-h * 0.68)}L${n(-w * 0.3)} ${n(-h * 0.56)}M${n(-w * 0.62)} ${n(-h * 0.68)}L${n(-w * 0.85)} ${n(-h * 0.6)}M${n(w * 0.86)} ${n(-h * 0.5)}L${n(w * 0.6)} ${n(-h * 0.42)}L${n(w * 0.7)} ${n(-h * 0.3)}L${n(w * 0.55)} ${n(-h * 0.16)}`,
  );
  if (!worse) return thin;
  const hole = (x: number, y: number, r: number) =>
    path(
      `M${n(x - r)} ${n(y)}L${n(x - r * 0.5)} ${n(y - r * 0.9)}L${n(x + r * 0.3)} ${n(y - r * 0.7)}L${n(x + r)} ${n(y - r * 0.2)}L${n(x + r * 0.5)} ${n(y + r * 0.8)}L${n(x - r * 0.4)} ${n(y + r * 0.7)}Z`,
      linear(['#24122e', '#5a3440']),
      'stroke="#ffffff" stroke-opacity=".35" stroke-width="2" stroke-linejoin="round"',
    );
  return (
    thin +
    crack(
      `M${n(w * 0.1)} ${n(-h * 0.98)}L${n(w * 0.24)} ${n(-h * 0.84)}L${n(w * 0.05)} ${n(-h * 0.7)}M${n(-w * 0.7)} ${n(-h * 0.08)}L${n(-w * 0.5)} ${n(-h * 0.22)}L${n(-w * 0.66)} ${n(-h * 0.34)}`,
    ) +
    hole(w * 0.42, -h * 0.78, w * 0.34) +
    hole(-w * 0.66, -h * 0.36, w * 0.24)
  );
}

const flagColors = { player: '#2f86ff', enemy: '#f03a3a' };
export type Side = keyof typeof flagColors;
export const sides = Object.keys(flagColors) as Side[];

/** The pole is so long that its foot is hidden behind any roof, even a flat one. */
export const pole = line('M0 54V-66', '#8a5a34', 5) + circle(0, -68, 5.5, '#ffd452');
/** Flies to the left of the pole, away from the lane. */
export const flag = (side: Side): string =>
  path(
    'M0 -20Q-20 -32 -38 -20T-68 -18L-56 0L-66 20Q-50 8 -36 16T0 18Z',
    linear([light(flagColors[side], 0.25), flagColors[side], dark(flagColors[side], 0.2)], 60),
  ) + line('M-14 -19Q-18 0 -14 17M-40 -18Q-44 0 -40 16', dark(flagColors[side], 0.4), 3, 'opacity=".3"');
export const banner = (side: Side): string =>
  rect(-21, -4, 42, 6, 3, '#8a5a34') +
  path('M-17 0H17V38L0 30L-17 38Z', linear([light(flagColors[side], 0.2), flagColors[side]])) +
  path('M-17 0H-11V35L-17 38ZM17 0H11V35L17 38Z', '#ffe9a8') +
  path(
    'M0 7L3.200 13.500L10 14L4.800 18.500L6.500 25L0 21.500L-6.500 25L-4.800 18.500L-10 14L-3.200 13.500Z',
    '#ffffff',
  );

/** A whole base of the enemy, `size` wide. `number` is the number of the battlefield. */
export function fortress(number: number, x: number, y: number, size: number, flip = false): string {
  const plan = forts[number]!;
  const part = (dx: number, dy: number, drawn: string) =>
    `<g transform="translate(${dx} ${dy})">${drawn}</g>`;
  const scale = Math.round((size / 262) * 100) / 100;
  const whole =
    part(-118, 4, ellipse(0, 0, 150, 20, '#2a1440', 'opacity=".26"')) +
    part(-118, 0, footing(plan)) +
    part(-216, 0, turret(plan)) +
    part(-216, -112, top(plan, turretWidth, 52)) +
    part(-136, 0, keep(plan)) +
    part(-136, -236, pole + part(0, -46, flag('enemy'))) +
    part(-136, -176, top(plan, keepWidth, 74)) +
    part(-52, 0, gatehouse(plan)) +
    part(-52, -92, top(plan, gateWidth, 50) + banner('enemy'));
  const recolored = plan.hue
    ? `<g filter="${filter(`<feColorMatrix type="hueRotate" values="${plan.hue}"/>`, 0)}">${whole}</g>`
    : whole;
  return `<g transform="translate(${Math.round(x)} ${Math.round(y)}) scale(${flip ? -scale : scale} ${scale}) translate(118 0)">${recolored}</g>`;
}
