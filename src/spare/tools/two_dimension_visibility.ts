/**
 * Calculates which parts of a room with walls and blocks a light reaches. It sorts the ends of all walls by their angle
 * around the light. For each angle, it keeps the walls in this direction in order, the nearest first.
 */

export class Point {
  constructor(
    readonly x: number,
    readonly y: number,
  ) {}
}

/** `x` and `y` are the smallest coordinates. `obj` is any value, for `Visibility.objs`. */
export class Rectangle {
  constructor(
    readonly x: number,
    readonly y: number,
    readonly width: number,
    readonly height: number,
    readonly obj?: unknown,
  ) {}
}

export class EndPoint extends Point {
  beginsSegment = false;
  /** Angle around the light, in radians. */
  angle = 0;

  constructor(
    x: number,
    y: number,
    readonly segment: Segment,
  ) {
    super(x, y);
  }
}

export class Segment {
  readonly p1: EndPoint;
  readonly p2: EndPoint;

  constructor(
    x1: number,
    y1: number,
    x2: number,
    y2: number,
    readonly obj?: unknown,
  ) {
    this.p1 = new EndPoint(x1, y1, this);
    this.p2 = new EndPoint(x2, y2, this);
  }
}

export interface Visibility {
  /** Each pair and the light are the corners of a triangle that is lit. */
  triPts: [Point, Point][];
  /** `obj` of all visible walls and blocks, by `String(obj)`. */
  objs: Record<string, unknown>;
}

/** Range of the light in directions without a wall. */
const openDistance = 200;

export function rectangleToSegments({ x, y, width, height, obj }: Rectangle): Segment[] {
  const right = x + width;
  const top = y + height;
  return [
    new Segment(x, y, right, y, obj),
    new Segment(x, y, x, top, obj),
    new Segment(right, y, right, top, obj),
    new Segment(x, top, right, top, obj),
  ];
}

/** Returns the ends of all walls, with their angles around the light. */
export function loadMap(room: Rectangle, blocks: Rectangle[], walls: Segment[], light: Point): EndPoint[] {
  const segments = [...[room, ...blocks].flatMap(rectangleToSegments), ...walls];
  for (const { p1, p2 } of segments) {
    for (const end of [p1, p2]) end.angle = Math.atan2(end.y - light.y, end.x - light.x);
    let turn = p2.angle - p1.angle;
    if (turn <= -Math.PI) turn += 2 * Math.PI;
    if (turn > Math.PI) turn -= 2 * Math.PI;
    p1.beginsSegment = turn > 0;
    p2.beginsSegment = !p1.beginsSegment;
  }
  return segments.flatMap(({ p1, p2 }) => [p1, p2]);
}

export function endpointCompare(a: EndPoint, b: EndPoint): number {
  return a.angle - b.angle || Number(b.beginsSegment) - Number(a.beginsSegment);
}

/** Despite its name, returns true if `b` is in front of `a`, seen from `from`. */
export function segmentInFrontOf(a: Segment, b: Segment, from: Point): boolean {
  // Uses points slightly inside the ends. Otherwise walls with a common corner would cross each other.
  const a1 = isLeftOf(a, between(b.p1, b.p2, 0.01));
  const a2 = isLeftOf(a, between(b.p2, b.p1, 0.01));
  const a3 = isLeftOf(a, from);
  const b1 = isLeftOf(b, between(a.p1, a.p2, 0.01));
  const b2 = isLeftOf(b, between(a.p2, a.p1, 0.01));
  const b3 = isLeftOf(b, from);
  return (b1 === b2 && b2 !== b3) || (a1 === a2 && a2 === a3);
}

/** Returns the intersection of the lines p1–p2 and p3–p4. */
export function lineIntersection(p1: Point, p2: Point, p3: Point, p4: Point): Point {
  const along =
    ((p4.x - p3.x) * (p1.y - p3.y) - (p4.y - p3.y) * (p1.x - p3.x)) /
    ((p4.y - p3.y) * (p2.x - p1.x) - (p4.x - p3.x) * (p2.y - p1.y));
  return new Point(p1.x + along * (p2.x - p1.x), p1.y + along * (p2.y - p1.y));
}

/** `ends` are the ends that `loadMap` has returned. */
export function calculateVisibility(light: Point, ends: EndPoint[]): Visibility {
  const result: Visibility = { triPts: [], objs: {} };
  const sorted = [...ends].sort(endpointCompare);
  const open: Segment[] = [];
  let beginAngle = 0;
  // The first round only finds the walls in the first direction. The second one records the result.
  for (const records of [false, true]) {
    for (const end of sorted) {
      const nearest = open[0];
      if (end.beginsSegment) {
        const behind = open.findIndex((segment) => !segmentInFrontOf(end.segment, segment, light));
        open.splice(behind < 0 ? open.length : behind, 0, end.segment);
      } else if (open.includes(end.segment)) {
        open.splice(open.indexOf(end.segment), 1);
      }
      if (open[0] === nearest) continue;
      if (records) {
        result.triPts.push(trianglePoints(light, beginAngle, end.angle, nearest));
        if (nearest?.obj) result.objs[String(nearest.obj)] = nearest.obj;
      }
      beginAngle = end.angle;
    }
  }
  return result;
}

export const TwoDimensionVisibility = {
  Room: Rectangle,
  Block: Rectangle,
  Segment,
  Point,
  rectangleToSegments,
  calculateVisibility: (room: Rectangle, blocks: Rectangle[], walls: Segment[], light: Point): Visibility =>
    calculateVisibility(light, loadMap(room, blocks, walls, light)),
};

const isLeftOf = ({ p1, p2 }: Segment, p: Point) =>
  (p2.x - p1.x) * (p.y - p1.y) - (p2.y - p1.y) * (p.x - p1.x) < 0;

const between = (p: Point, q: Point, part: number) =>
  new Point(p.x * (1 - part) + q.x * part, p.y * (1 - part) + q.y * part);

function trianglePoints(light: Point, angle1: number, angle2: number, far?: Segment): [Point, Point] {
  const ray = (angle: number, length: number) =>
    new Point(light.x + length * Math.cos(angle), light.y + length * Math.sin(angle));
  const p3 = far?.p1 ?? ray(angle1, openDistance);
  const p4 = far?.p2 ?? ray(angle2, openDistance);
  return [lineIntersection(p3, p4, light, ray(angle1, 1)), lineIntersection(p3, p4, light, ray(angle2, 1))];
}
