/*
 * Turns a figure's current pose into patches, one for each part and, if the figure has an outline,
 * one more behind it. `pose` chooses the picture of each part and remembers the pose; `place` then
 * calculates matrices and colours from it, so `pose` has to come first. Pictures are found on
 * first use and shared through `stocks`, while each content holds the sheets it uses until
 * `release`.
 */
import { Matrix, Texture } from 'pixi.js';
import { type Figure, POSE_STRIDE } from '../figure/figure';
import type { FigureData } from '../figure/figure_data';
import { frames } from '../frames';
import type { Content, NodeView } from './node_view';
import { Patch, type PatchShape } from './patch';
import type { Sheet, Sheets } from './sheets';
import { quad } from './sprite_shape';

/** Width of the outline, in units of the figure. */
const OUTLINE = 2.5;

interface PartPicture extends PatchShape {
  sheet: Sheet;
  /** The same picture, larger by the outline on each side. */
  wide: PatchShape;
}

/** The pictures of each figure, shared by all components that show it. */
const stocks = new WeakMap<FigureData, (PartPicture | null)[]>();
/**
 * A quad without area: a part shows nothing until `pose` gives it a picture.
 */
const UNSEEN = quad({ x: 0, y: 0, width: 0, height: 0 });

/** Draws the parts of a figure, without a PixiJS object for each. */
export class FigureContent implements Content {
  readonly patches: Patch[];
  private readonly parts: Patch[] = [];
  /** The outline: each part again, behind all others, a little larger and in one colour. Needs no additional draw call. */
  private readonly edges: Patch[] = [];
  private shown: Float32Array = new Float32Array(0);
  private readonly stock: (PartPicture | null)[];
  /** The sheets that this figure uses, with the function that releases each. */
  private readonly held = new Map<Sheet, () => void>();

  constructor(
    private readonly figure: Figure,
    private readonly view: NodeView,
    private readonly sheets: Sheets,
  ) {
    const data = figure.data;
    // A second component with the same data gets the same array, so a picture found by one is
    // ready for the other.
    this.stock = (data && stocks.get(data)) ?? [];
    if (data) stocks.set(data, this.stock);
    for (const _ of data?.order ?? []) {
      const part = new Patch(Texture.EMPTY, UNSEEN, new Matrix());
      this.parts.push(part);
      // Decided once for the whole figure: `edges` is either empty or as long as `parts`, so
      // `edges[i]` belongs to `parts[i]`.
      if (figure.outline === null) continue;
      // The edge gets the part's own matrix. `place` changes that matrix without replacing it and
      // never sets one for edges.
      const edge = new Patch(Texture.EMPTY, UNSEEN, part.transform);
      edge.glow = 1;
      this.edges.push(edge);
    }
    this.patches = [...this.edges, ...this.parts];
  }

  /**
   * Returns true if a part now takes its texture from a different sheet. A changed picture within
   * the same sheet gives false.
   */
  pose(): boolean {
    const pose = this.figure.pose;
    this.shown = pose;
    let anew = false;
    for (let i = 0; i < this.parts.length; i++) {
      const index = pose[i * POSE_STRIDE];
      if (index < 0) continue;
      let picture = this.stock[index];
      // The sheet may have been removed from memory.
      if (!picture?.sheet.texture) picture = this.find(index);
      const part = this.parts[i];
      // The positions array identifies the picture. If the picture isn't available yet, the part
      // keeps the one it wore before.
      if (!picture || part.positions === picture.positions) continue;
      const { sheet } = picture;
      const isElsewhere = part.texture !== sheet.texture;
      wear(part, picture, sheet);
      if (this.edges.length) wear(this.edges[i], picture.wide, sheet);
      if (!isElsewhere) continue;
      if (!this.held.has(sheet)) this.held.set(sheet, sheet.hold());
      anew = true;
    }
    return anew;
  }

  release(): void {
    for (const letGo of this.held.values()) letGo();
    this.held.clear();
  }

  /**
   * Each part has `POSE_STRIDE` numbers in the pose: picture index (negative if hidden), six of a
   * matrix, opacity, and tint as 0xRRGGBB.
   */
  place(view: NodeView): void {
    const pose = this.shown;
    const { parts, edges } = this;
    const { a, b, c, d, tx, ty } = view.groupTransform;
    const alpha = view.groupColorAlpha >>> 24;
    const { glow, outline } = this.figure;
    const edgeTint = outline === null ? 0 : multiplyTints(view.tintBgr, outline);
    for (let i = 0, p = 0; i < parts.length; i++, p += POSE_STRIDE) {
      const part = parts[i];
      part.glow = glow;
      if (pose[p] < 0) {
        part.color = 0;
        if (edges.length) edges[i].color = 0;
        continue;
      }
      const pa = pose[p + 1];
      const pb = pose[p + 2];
      const pc = pose[p + 3];
      const pd = pose[p + 4];
      const px = pose[p + 5];
      const py = pose[p + 6];
      const m = part.transform;
      // The group's matrix times the part's: a point goes through the part's matrix first, then
      // through the group's.
      m.a = a * pa + c * pb;
      m.b = b * pa + d * pb;
      m.c = a * pc + c * pd;
      m.d = b * pc + d * pd;
      m.tx = a * px + c * py + tx;
      m.ty = b * px + d * py + ty;
      const tint = pose[p + 8] === 0xffffff ? view.tintBgr : multiplyTints(view.tintBgr, pose[p + 8]);
      // Alpha 255 with opacity 0.5 gives 127.5, which `&` cuts to 127. The shift can make the
      // number negative; `>>> 0` below undoes that.
      const opacity = ((alpha * pose[p + 7]) & 0xff) << 24;
      part.color = (opacity | tint) >>> 0;
      if (edges.length) edges[i].color = (opacity | edgeTint) >>> 0;
    }
  }

  private find(index: number): PartPicture | null {
    const picture = this.figure.data!.pictures[index];
    const frame = frames.find(picture.frame);
    if (!frame) return null;
    const sheet = this.sheets.get(frame.sheet);
    if (!sheet.texture) {
      // Nothing is stored in `stock` here, so the next `pose` searches again.
      sheet.waiting.add(this.view);
      return null;
    }
    const sx = picture.width / frame.width;
    const sy = picture.height / frame.height;
    const trim = frame.trim ?? { x: 0, y: 0, width: frame.width, height: frame.height };
    // The trim counts from the upper left corner downward, the box from the picture's centre
    // upward. A picture of 100 × 100 from a frame of 50 × 50 has scale 2; a trim at (5, 10) of 20
    // × 30 becomes x −40, y −30, 40 × 60.
    const box = {
      x: trim.x * sx - picture.width / 2,
      y: picture.height / 2 - (trim.y + trim.height) * sy,
      width: trim.width * sx,
      height: trim.height * sy,
    };
    const corners = sheet.corners(frame);
    // With the same corners, the picture is stretched: 40 × 60 becomes 45 × 65.
    const wideBox = {
      x: box.x - OUTLINE,
      y: box.y - OUTLINE,
      width: box.width + 2 * OUTLINE,
      height: box.height + 2 * OUTLINE,
    };
    const found = { ...quad(box, corners), wide: quad(wideBox, corners), sheet };
    this.stock[index] = found;
    return found;
  }
}

function wear(patch: Patch, { positions, uvs }: PatchShape, sheet: Sheet): void {
  patch.positions = positions;
  patch.uvs = uvs;
  patch.texture = sheet.texture!;
}

/** `bgr` is 0xBBGGRR, `rgb` is 0xRRGGBB. Returns 0xBBGGRR. */
function multiplyTints(bgr: number, rgb: number): number {
  // The two colours have opposite byte order. 0x0000ff (red as `bgr`) times 0x800000 gives
  // 0x000080; fractions are cut off.
  const red = ((bgr & 0xff) * (rgb >> 16)) / 255;
  const green = (((bgr >> 8) & 0xff) * ((rgb >> 8) & 0xff)) / 255;
  const blue = ((bgr >> 16) * (rgb & 0xff)) / 255;
  return (blue << 16) | (green << 8) | (red | 0);
}
