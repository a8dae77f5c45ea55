/*
 * Turns the look of a sprite into positions, texture coordinates and triangle indices.
 * `spriteShape` chooses by type: whole pictures, nine-patches and straight bars become a `grid` of
 * stops, while tiles and radial fills build their own vertices. In the box y grows upwards, but in
 * the texture v grows downwards, so each shape pairs the lower edge of the box with the bottom of
 * the picture.
 */
import type { Sprite } from '../components/sprite';
import type { Rect } from '../math';
import { type PatchShape, QUAD_INDICES } from './patch';

/** Position of a picture in its texture, 0 to 1: left, top, right, bottom. */
export type Corners = [number, number, number, number];

/**
 * The four numbers of `border` are left, top, right and bottom.
 */
export interface SpriteLook
  extends Pick<Sprite, 'type' | 'fillType' | 'fillStart' | 'fillRange' | 'fillCenterX' | 'fillCenterY'> {
  /** Size of the picture without its transparent margins, and its nine-patch margins, in units. */
  width: number;
  height: number;
  border?: [number, number, number, number];
}

/** Creates the triangles of a sprite in `box`. */
export function spriteShape(look: SpriteLook, box: Rect, corners: Corners): PatchShape {
  if (look.type === 'sliced' && look.border) return sliced(look, look.border, box, corners);
  if (look.type === 'tiled') return tiled(look, box, corners);
  // A sliced sprite without a border also ends here, and is stretched as a whole.
  if (look.type !== 'filled') return grid(columnsOf(box, corners), rowsOf(box, corners));
  return look.fillType === 'radial' ? radial(look, box, corners) : bar(look, box, corners);
}

/** Positions along one axis, each with its position in the texture. */
type Stops = [place: number, texture: number][];

const columnsOf = (box: Rect, [left, , right]: Corners): Stops => [
  [box.x, left],
  [box.x + box.width, right],
];
const rowsOf = (box: Rect, [, top, , bottom]: Corners): Stops => [
  [box.y, bottom],
  [box.y + box.height, top],
];

/**
 * Neighbouring cells share vertices, which are stored row by row. With 4 columns, the cell in row
 * 1 and column 2 starts at vertex 6 and has the triangles 6, 7, 11 and 6, 11, 10.
 */
function grid(columns: Stops, rows: Stops): PatchShape {
  const positions: number[] = [];
  const uvs: number[] = [];
  const indices: number[] = [];
  for (const [y, v] of rows) {
    for (const [x, u] of columns) {
      positions.push(x, y);
      uvs.push(u, v);
    }
  }
  const width = columns.length;
  for (let row = 0; row + 1 < rows.length; row++) {
    for (let column = 0; column + 1 < width; column++) {
      const i = row * width + column;
      indices.push(i, i + 1, i + width + 1, i, i + width + 1, i + width);
    }
  }
  return pack(positions, uvs, indices);
}

/** The corners keep their size, unless the box is too small. */
function sliced(
  look: SpriteLook,
  [left, top, right, bottom]: [number, number, number, number],
  box: Rect,
  corners: Corners,
): PatchShape {
  const [u0, v0, u1, v1] = corners;
  const stops = (
    start: number,
    length: number,
    near: number,
    far: number,
    size: number,
    from: number,
    to: number,
  ) => {
    // Margins of 20 and 20 in a length of 30 give 0.75, so each shrinks to 15 and they meet
    // without overlapping. The `|| 1` avoids a division by zero when there are no margins.
    const squeeze = Math.min(1, length / (near + far || 1));
    // Works in falling direction too. For a height of 50 and a bottom margin of 5, v goes from 1
    // to 0.9.
    const place = (t: number) => from + ((to - from) * t) / size;
    return [
      [start, from],
      [start + near * squeeze, place(near)],
      [start + length - far * squeeze, place(size - far)],
      [start + length, to],
    ] as Stops;
  };
  return grid(
    stops(box.x, box.width, left, right, look.width, u0, u1),
    stops(box.y, box.height, bottom, top, look.height, v1, v0),
  );
}

/**
 * Fills the box from its lower left, so the tiles at the right and at the top are cut. Tiles can't
 * share vertices, because at a seam the texture jumps from one edge of the picture to the other.
 */
function tiled(look: SpriteLook, box: Rect, [u0, v0, u1, v1]: Corners): PatchShape {
  const positions: number[] = [];
  const uvs: number[] = [];
  const indices: number[] = [];
  for (let y = 0; y < box.height; y += look.height) {
    const h = Math.min(look.height, box.height - y);
    for (let x = 0; x < box.width; x += look.width) {
      const w = Math.min(look.width, box.width - x);
      const u = u0 + ((u1 - u0) * w) / look.width;
      // Measured from the bottom of the picture, so a cut tile loses its upper part.
      const v = v1 - ((v1 - v0) * h) / look.height;
      const i = positions.length / 2;
      const [x0, y0] = [box.x + x, box.y + y];
      positions.push(x0, y0, x0 + w, y0, x0 + w, y0 + h, x0, y0 + h);
      uvs.push(u0, v1, u, v1, u, v, u0, v);
      indices.push(i, i + 1, i + 2, i, i + 2, i + 3);
    }
  }
  return pack(positions, uvs, indices);
}

function bar(look: SpriteLook, box: Rect, corners: Corners): PatchShape {
  // A start of 1 with a range of -0.3 gives 1 and 0.7. `cut` sorts them, so the stops still rise
  // and the triangles keep their winding.
  const ends = [look.fillStart, look.fillStart + look.fillRange].map((t) => Math.min(1, Math.max(0, t)));
  const cut = ([a, b]: Stops): Stops =>
    ends.sort((p, q) => p - q).map((t) => [a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t]);
  const columns = columnsOf(box, corners);
  const rows = rowsOf(box, corners);
  return look.fillType === 'horizontal' ? grid(cut(columns), rows) : grid(columns, cut(rows));
}

/** A fan of triangles around the centre of the fill. */
function radial(look: SpriteLook, box: Rect, [u0, v0, u1, v1]: Corners): PatchShape {
  const { fillCenterX: cx, fillCenterY: cy } = look;
  const range = Math.min(1, Math.max(-1, look.fillRange));
  // Fills are measured in turns. A negative range is changed into a positive one that ends at
  // `fillStart`, so `from` is never above `to`.
  const from = (range < 0 ? look.fillStart + range : look.fillStart) * 2 * Math.PI;
  const to = from + Math.abs(range) * 2 * Math.PI;
  // The rim needs a point at each corner of the box that the fill passes, or a straight edge would
  // cut that corner off.
  const turns: number[] = [from, to];
  for (const [x, y] of [
    [0, 0],
    [1, 0],
    [1, 1],
    [0, 1],
  ]) {
    const corner = Math.atan2((y - cy) * box.height, (x - cx) * box.width);
    // `atan2` gives at most half a turn either way, so starting two turns lower also finds corners
    // when `from` is negative. In a box of 200 by 100, a fill from -90 to 90 degrees around the
    // middle gets corners at about -27 and 27, which makes three triangles.
    for (let turn = corner - 4 * Math.PI; turn < to; turn += 2 * Math.PI) if (turn > from) turns.push(turn);
  }
  turns.sort((a, b) => a - b);
  const positions: number[] = [];
  const uvs: number[] = [];
  const indices: number[] = [];
  const put = (x: number, y: number): void => {
    positions.push(box.x + x * box.width, box.y + y * box.height);
    uvs.push(u0 + (u1 - u0) * x, v1 + (v0 - v1) * y);
  };
  // The centre must be vertex 0, because each triangle of the fan starts there.
  put(cx, cy);
  for (const turn of turns) {
    const dx = Math.cos(turn) / (box.width || 1);
    const dy = Math.sin(turn) / (box.height || 1);
    // The distance to the nearest side in this direction. A direction almost parallel to an axis
    // never meets the sides across that axis, so Infinity leaves the choice to the other one.
    const reach = Math.min(
      dx > 1e-9 ? (1 - cx) / dx : dx < -1e-9 ? -cx / dx : Infinity,
      dy > 1e-9 ? (1 - cy) / dy : dy < -1e-9 ? -cy / dy : Infinity,
    );
    put(cx + dx * reach, cy + dy * reach);
  }
  for (let i = 1; i < turns.length; i++) indices.push(0, i, i + 1);
  return pack(positions, uvs, indices);
}

/** A rectangle that shows a part of a texture, by default all of it. */
export function quad(box: Rect, [left, top, right, bottom]: Corners = [0, 0, 1, 1]): PatchShape {
  const { x, y, width, height } = box;
  return {
    positions: new Float32Array([x, y, x + width, y, x + width, y + height, x, y + height]),
    uvs: new Float32Array([left, bottom, right, bottom, right, top, left, top]),
    indices: QUAD_INDICES,
  };
}

/**
 * Indices have 16 bits, so they reach 65536 vertices, or 16384 tiles at four vertices each.
 */
const pack = (positions: number[], uvs: number[], indices: number[]): PatchShape => ({
  positions: new Float32Array(positions),
  uvs: new Float32Array(uvs),
  indices: new Uint16Array(indices),
});
