/** A point or a direction. */
export interface Vec2 {
  x: number;
  y: number;
}

/** `x` and `y` are the lower left corner. */
export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A 2D affine transform: x' = a x + c y + tx, y' = b x + d y + ty. */
export interface Matrix {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

export const clamp = (value: number, min: number, max: number): number => Math.min(max, Math.max(min, value));
export const lerp = (from: number, to: number, t: number): number => from + (to - from) * t;

/** Returns a matrix that applies `inner` first, then `outer`. */
export function multiply(outer: Matrix, inner: Matrix): Matrix {
  return {
    a: outer.a * inner.a + outer.c * inner.b,
    b: outer.b * inner.a + outer.d * inner.b,
    c: outer.a * inner.c + outer.c * inner.d,
    d: outer.b * inner.c + outer.d * inner.d,
    tx: outer.a * inner.tx + outer.c * inner.ty + outer.tx,
    ty: outer.b * inner.tx + outer.d * inner.ty + outer.ty,
  };
}

export function apply(m: Matrix, p: Vec2): Vec2 {
  return { x: m.a * p.x + m.c * p.y + m.tx, y: m.b * p.x + m.d * p.y + m.ty };
}

/** Finds the point that `m` transforms to `p`. Returns the origin if `m` can't be inverted. */
export function applyInverse(m: Matrix, p: Vec2): Vec2 {
  const det = m.a * m.d - m.b * m.c;
  if (!det) return { x: 0, y: 0 };
  const x = p.x - m.tx;
  const y = p.y - m.ty;
  return { x: (m.d * x - m.c * y) / det, y: (m.a * y - m.b * x) / det };
}

/** The bounding box of a transformed rectangle. */
export function boundsOf(m: Matrix, r: Rect): Rect {
  const corners = [
    apply(m, { x: r.x, y: r.y }),
    apply(m, { x: r.x + r.width, y: r.y }),
    apply(m, { x: r.x, y: r.y + r.height }),
    apply(m, { x: r.x + r.width, y: r.y + r.height }),
  ];
  const xs = corners.map((c) => c.x);
  const ys = corners.map((c) => c.y);
  const x = Math.min(...xs);
  const y = Math.min(...ys);
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}

export const contains = (r: Rect, p: Vec2): boolean =>
  p.x >= r.x && p.y >= r.y && p.x <= r.x + r.width && p.y <= r.y + r.height;

/** True if two rectangles overlap, or are closer to each other than `gap`. */
export const overlap = (a: Rect, b: Rect, gap = 0): boolean =>
  a.x - gap < b.x + b.width &&
  b.x < a.x + a.width + gap &&
  a.y - gap < b.y + b.height &&
  b.y < a.y + a.height + gap;

/** The inverse matrix. Returns the identity if `m` can't be inverted. */
export function invert(m: Matrix): Matrix {
  const det = m.a * m.d - m.b * m.c;
  if (!det) return { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 };
  return {
    a: m.d / det,
    b: -m.b / det,
    c: -m.c / det,
    d: m.a / det,
    tx: (m.c * m.ty - m.d * m.tx) / det,
    ty: (m.b * m.tx - m.a * m.ty) / det,
  };
}
