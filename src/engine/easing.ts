/** Maps elapsed time (0 to 1) to progress (0 at the start, 1 at the end). Some easings overshoot. */
export type Easing = (t: number) => number;

/**
 * `out` is `in` turned by half a circle, and `inOut` joins both at half size. They meet at 0.5:
 * with n = 3, 0.25 gives 0.0625 and 0.75 gives 0.9375.
 */
const power = (n: number) => ({
  in: (t: number) => t ** n,
  out: (t: number) => 1 - (1 - t) ** n,
  inOut: (t: number) => (t < 0.5 ? (2 * t) ** n / 2 : 1 - (2 - 2 * t) ** n / 2),
});
const quad = power(2);
const cubic = power(3);
const quart = power(4);
const overshoot = 1.70158;

/**
 * Four parabolas with the same factor, 2.75 squared. Each one reaches 1 where the next begins, so
 * the curve has no jumps: the second falls from 1 to 0.75 and rises to 1 again.
 */
function bounceOut(t: number): number {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
}

function elasticOut(t: number): number {
  // At 1 the formula gives about 1.0005, so the end needs its exact value.
  if (t === 0 || t === 1) return t;
  return 2 ** (-10 * t) * Math.sin(((t * 10 - 0.75) * 2 * Math.PI) / 3) + 1;
}

export const easings = {
  linear: (t: number) => t,
  quadIn: quad.in,
  quadOut: quad.out,
  quadInOut: quad.inOut,
  cubicIn: cubic.in,
  cubicOut: cubic.out,
  cubicInOut: cubic.inOut,
  quartIn: quart.in,
  quartOut: quart.out,
  quartInOut: quart.inOut,
  sineIn: (t: number) => 1 - Math.cos((t * Math.PI) / 2),
  sineOut: (t: number) => Math.sin((t * Math.PI) / 2),
  sineInOut: (t: number) => (1 - Math.cos(Math.PI * t)) / 2,
  // Without the special case the start would be 2 ** -10, about 0.001, instead of 0.
  expoIn: (t: number) => (t === 0 ? 0 : 2 ** (10 * t - 10)),
  expoOut: (t: number) => (t === 1 ? 1 : 1 - 2 ** (-10 * t)),
  backIn: (t: number) => t * t * ((overshoot + 1) * t - overshoot),
  backOut: (t: number) => 1 + (t - 1) ** 2 * ((overshoot + 1) * (t - 1) + overshoot),
  backInOut: (t: number) => {
    const s = overshoot * 1.525;
    const u = 2 * t - 2;
    // Both halves give 0.5 at t = 0.5, whatever `s` is.
    return t < 0.5 ? (2 * t) ** 2 * ((s + 1) * 2 * t - s) * 0.5 : (u * u * ((s + 1) * u + s) + 2) / 2;
  },
  bounceIn: (t: number) => 1 - bounceOut(1 - t),
  bounceOut,
  elasticIn: (t: number) => 1 - elasticOut(1 - t),
  elasticOut,
} satisfies Record<string, Easing>;

export type EasingName = keyof typeof easings;

export const easingOf = (easing: EasingName | Easing | undefined): Easing =>
  typeof easing === 'function' ? easing : easings[easing ?? 'linear'];
