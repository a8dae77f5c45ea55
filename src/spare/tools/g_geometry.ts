import type { Rect, Vec2 } from '../../engine/math';
import { sGMath } from './g_math';

/** Plane geometry. A polygon is the list of its corners; the last one is joined to the first. */
export class GGeometry {
  private static instance?: GGeometry;

  static getInstance(): GGeometry {
    GGeometry.instance ??= new GGeometry();
    return GGeometry.instance;
  }

  /** Where two segments cross; parallel ones never do. */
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

  /** Evenly spread points of an ellipse. */
  calculateCircle(center: Vec2, radii: Vec2, count: number): Vec2[] {
    return Array.from({ length: count }, (_, k) => {
      const angle = (k * 2 * Math.PI) / count;
      return sGMath.fixVec2({
        x: radii.x * Math.cos(angle) + center.x,
        y: radii.y * Math.sin(angle) + center.y,
      });
    });
  }

  /** 2: every corner of the first lies in the second; 1: some do; 0: none does. */
  polygonInPolygon(a: Vec2[], b: Vec2[]): 0 | 1 | 2 {
    const inside = a.filter((point) => this.pointInPolygon(point, b)).length;
    if (!inside) return 0;
    return inside === a.length ? 2 : 1;
  }

  pointInPolygon(point: Vec2, polygon: Vec2[]): boolean {
    // Inside when a ray to the right crosses the outline an odd number of times.
    const crossed = edges(polygon).filter(
      ([from, to]) =>
        from.y > point.y !== to.y > point.y &&
        point.x < from.x + ((to.x - from.x) * (point.y - from.y)) / (to.y - from.y),
    );
    return crossed.length % 2 === 1;
  }

  /** Whether a circle and an upright rectangle overlap; touching is not enough. */
  cirleIntersectionPolygon(center: Vec2, radius: number, { x, y, width, height }: Rect): boolean {
    const inX = center.x >= x && center.x <= x + width;
    const inY = center.y >= y && center.y <= y + height;
    const dx = Math.min(Math.abs(x - center.x), Math.abs(x + width - center.x));
    const dy = Math.min(Math.abs(y - center.y), Math.abs(y + height - center.y));
    if (inX) return inY || dy < radius;
    return inY ? dx < radius : dx * dx + dy * dy < radius * radius;
  }

  /** Radians from 0 up to a full turn. */
  convertDirRadius(direction: Vec2): number {
    const angle = Math.atan2(direction.y, direction.x);
    return sGMath.fixNumber(angle < 0 ? angle + 2 * Math.PI : angle);
  }

  convertDirAngle(direction: Vec2): number {
    return sGMath.fixNumber((180 * this.convertDirRadius(direction)) / Math.PI);
  }

  /** Which sector of so many degrees a direction points into, from 0. */
  convertDirNumber(direction: Vec2, sector: number): number {
    return Math.floor(this.convertDirAngle(direction) / sector);
  }
}

export const sGGeometry = GGeometry.getInstance();

const cross = (a: Vec2, b: Vec2) => a.x * b.y - a.y * b.x;

const edges = (polygon: Vec2[]): [Vec2, Vec2][] =>
  polygon.map((point, i) => [point, polygon[(i + 1) % polygon.length]]);
