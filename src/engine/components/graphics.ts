import { drawn } from './drawn';

export interface ShapeStyle {
  /** 0xRRGGBB. Without it, the shape isn't filled. */
  fill?: number;
  fillAlpha?: number;
  stroke?: number;
  strokeAlpha?: number;
  strokeWidth?: number;
}

/** Positions are relative to the node's anchor, with y up. The points of polygons and lines are x and y in turn. */
export type Shape = ShapeStyle &
  (
    | { kind: 'rect'; x: number; y: number; width: number; height: number; radius?: number }
    | { kind: 'circle'; x: number; y: number; radius: number }
    | { kind: 'ellipse'; x: number; y: number; radiusX: number; radiusY: number }
    | { kind: 'line'; points: number[] }
    | { kind: 'polygon'; points: number[] }
  );

/** Draws its `shapes`. The first one is at the back. */
export class Graphics extends drawn({ shapes: [] as readonly Shape[] }) {
  clear(): this {
    this.shapes = [];
    return this;
  }

  add(shape: Shape): this {
    this.shapes = [...this.shapes, shape];
    return this;
  }

  rect(x: number, y: number, width: number, height: number, style: ShapeStyle & { radius?: number }): this {
    return this.add({ kind: 'rect', x, y, width, height, ...style });
  }

  circle(x: number, y: number, radius: number, style: ShapeStyle): this {
    return this.add({ kind: 'circle', x, y, radius, ...style });
  }

  line(points: number[], style: ShapeStyle): this {
    return this.add({ kind: 'line', points, ...style });
  }

  polygon(points: number[], style: ShapeStyle): this {
    return this.add({ kind: 'polygon', points, ...style });
  }
}
