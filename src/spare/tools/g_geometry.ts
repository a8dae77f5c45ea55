import type { Rect, Vec2 } from '../../engine/math';
import { sGMath } from './g_math';

/** Geometry in two dimensions. A polygon is an array of its corners. */
export class GGeometry {
  private static instance?: GGeometry;

  static getInstance(): GGeometry {
    GGeometry.instance ??= new GGeometry();
    return GGeometry.instance;
  }

  /** Returns the intersection of two line segments. Undefined if there is none, or if they are parallel. */
  getCrossPointLineLine(a1: Vec2, a2: Vec2, b1: Vec2, b2: Vec2): Vec2 | undefined {
    const a = { x: a2.x - a1.x, y: a2.y - a1.y };
    const b = { x: b2.x - b1.x, y: b2.y - b1.y };
    const between = { x: a1.x - b1.x, y: a1.y - b1.y };
    const area = cross(a, b);
    if (area === 0) return undefined;
    const alongA = cross(b, between) / area;
    const alongB = cross(a, between) / area;
    if (alongA < 0 || alongA > 1 || alongB < 0 || alongB > 1) return undefined;
    return { x: a1.x + alongA * a.x, y: a1.y + alongA * a.y };
  }

  getCrossPointsLinePolygon(p1: Vec2, p2: Vec2, polygon: Vec2[]): Vec2[] {
    return edges(polygon).flatMap(([from, to]) => this.getCrossPointLineLine(p1, p2, from, to) ?? []);
  }

  getCrossPointsPolygonPolygon(a: Vec2[], b: Vec2[]): Vec2[] {
    return edges(b).flatMap(([from, to]) => this.getCrossPointsLinePolygon(from, to, a));
  }

  /** Returns `count` points of an ellipse, at equal angles. */
  calculateCircle(center: Vec2, radii: Vec2, count: number): Vec2[] {
    return Array.from({ length: count }, (_, k) => {
      const angle = (k * 2 * Math.PI) / count;
      return sGMath.fixVec2({
        x: radii.x * Math.cos(angle) + center.x,
        y: radii.y * Math.sin(angle) + center.y,
      });
    });
  }

  /** Returns 2 if all corners of `a` are inside `b`, 1 if some are, and 0 if none is. */
  polygonInPolygon(a: Vec2[], b: Vec2[]): 0 | 1 | 2 {
    const inside = a.filter((point) => this.pointInPolygon(point, b)).length;
    if (!inside) return 0;
    return inside === a.length ? 2 : 1;
  }

  pointInPolygon(point: Vec2, polygon: Vec2[]): boolean {
    // The point is inside if a ray to the right crosses an odd number of edges.
    const crossed = edges(polygon).filter(
      ([from, to]) =>
        from.y > point.y !== to.y > point.y &&
        point.x < from.x + ((to.x - from.x) * (point.y - from.y)) / (to.y - from.y),
    );
    return crossed.length % 2 === 1;
  }

  /** Returns true if a circle and a rectangle overlap. False if they only touch. */
  cirleIntersectionPolygon(center: Vec2, radius: number, { x, y, width, height }: Rect): boolean {
    const inX = center.x >= x && center.x <= x + width;
    const inY = center.y >= y && center.y <= y + height;
    const dx = Math.min(Math.abs(x - center.x), Math.abs(x + width - center.x));
    const dy = Math.min(Math.abs(y - center.y), Math.abs(y + height - center.y));
    if (inX) return inY || dy < radius;
    return inY ? dx < radius : dx * dx + dy * dy < radius * radius;
  }

  /** Returns the angle in radians, from 0 to 2π. */
  convertDirRadius(direction: Vec2): number {
    const angle = Math.atan2(direction.y, direction.x);
    return sGMath.fixNumber(angle < 0 ? angle + 2 * Math.PI : angle);
  }

  convertDirAngle(direction: Vec2): number {
    return sGMath.fixNumber((180 * this.convertDirRadius(direction)) / Math.PI);
  }

  /**
   * Returns the number of the sector that contains the direction, from 0. `sector` is the size of a sector in degrees.
   */
  convertDirNumber(direction: Vec2, sector: number): number {
    return Math.floor(this.convertDirAngle(direction) / sector);
  }
}

export const sGGeometry = GGeometry.getInstance();

const cross = (a: Vec2, b: Vec2) => a.x * b.y - a.y * b.x;

const edges = (polygon: Vec2[]): [Vec2, Vec2][] =>
  polygon.map((point, i) => [point, polygon[(i + 1) % polygon.length]]);
