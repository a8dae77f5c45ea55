/** Points with ascending `x`, joined by straight lines. */
export type Curve = readonly (readonly [x: number, value: number])[];

/** Before the first point and after the last one, the nearest line is extended. */
export function valueAt(curve: Curve, x: number): number {
  const found = curve.findIndex(([end]) => x <= end);
  const next = found < 0 ? curve.length - 1 : Math.max(1, found);
  const [[from, first], [to, last]] = curve.slice(next - 1, next + 1);
  return first + ((last - first) * (x - from)) / (to - from);
}
