/** Points in ascending order; between them the values rise evenly. */
export type Curve = readonly (readonly [place: number, value: number])[];

/** A place outside goes on as the curve begins or ends. */
export function valueAt(curve: Curve, place: number): number {
  const found = curve.findIndex(([at]) => place <= at);
  const next = found < 0 ? curve.length - 1 : Math.max(1, found);
  const [[from, first], [to, last]] = curve.slice(next - 1, next + 1);
  return first + ((last - first) * (place - from)) / (to - from);
}
