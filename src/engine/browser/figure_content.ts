import { Matrix, Texture } from 'pixi.js';
import { type Figure, POSE_STRIDE } from '../figure/figure';
import type { FigureData } from '../figure/figure_data';
import { frames } from '../frames';
import type { Content, NodeView } from './node_view';
import { Patch, type PatchShape } from './patch';
import type { Sheet, Sheets } from './sheets';
import { quad } from './sprite_shape';

interface PartPicture extends PatchShape {
  sheet: Sheet;
}

/** The drawable pictures of each figure, shared by all that wear it. */
const stocks = new WeakMap<FigureData, (PartPicture | null)[]>();
const UNSEEN = quad({ x: 0, y: 0, width: 0, height: 0 });

/** All parts of a figure, moved without a PixiJS object for each. */
export class FigureContent implements Content {
  readonly patches: Patch[] = [];
  private shown: Float32Array = new Float32Array(0);
  private readonly stock: (PartPicture | null)[];
  /** The sheets whose pictures this figure has worn, and how to let go of each. */
  private readonly held = new Map<Sheet, () => void>();

  constructor(
    private readonly figure: Figure,
    private readonly view: NodeView,
    private readonly sheets: Sheets,
  ) {
    const data = figure.data;
    this.stock = (data && stocks.get(data)) ?? [];
    if (!data) return;
    stocks.set(data, this.stock);
    for (let i = 0; i < data.order.length; i++)
      this.patches.push(new Patch(Texture.EMPTY, UNSEEN, new Matrix()));
  }

  pose(): boolean {
    const pose = this.figure.pose;
    this.shown = pose;
    let anew = false;
    for (let i = 0; i < this.patches.length; i++) {
      const index = pose[i * POSE_STRIDE];
      if (index < 0) continue;
      let picture = this.stock[index];
      // Its sheet may have been forgotten while nobody wore it.
      if (!picture?.sheet.texture) picture = this.find(index);
      const patch = this.patches[i];
      if (!picture || patch.positions === picture.positions) continue;
      patch.positions = picture.positions;
      patch.uvs = picture.uvs;
      const { sheet } = picture;
      if (patch.texture === sheet.texture) continue;
      patch.texture = sheet.texture!;
      if (!this.held.has(sheet)) this.held.set(sheet, sheet.hold());
      anew = true;
    }
    return anew;
  }

  release(): void {
    for (const letGo of this.held.values()) letGo();
    this.held.clear();
  }

  place(view: NodeView): void {
    const pose = this.shown;
    const { patches } = this;
    const { a, b, c, d, tx, ty } = view.groupTransform;
    const alpha = view.groupColorAlpha >>> 24;
    const { glow } = this.figure;
    for (let i = 0, p = 0; i < patches.length; i++, p += POSE_STRIDE) {
      const patch = patches[i];
      patch.glow = glow;
      if (pose[p] < 0) {
        patch.color = 0;
        continue;
      }
      const pa = pose[p + 1];
      const pb = pose[p + 2];
      const pc = pose[p + 3];
      const pd = pose[p + 4];
      const px = pose[p + 5];
      const py = pose[p + 6];
      const m = patch.transform;
      m.a = a * pa + c * pb;
      m.b = b * pa + d * pb;
      m.c = a * pc + c * pd;
      m.d = b * pc + d * pd;
      m.tx = a * px + c * py + tx;
      m.ty = b * px + d * py + ty;
      const tint = pose[p + 8] === 0xffffff ? view.tintBgr : multiplyTints(view.tintBgr, pose[p + 8]);
      patch.color = ((((alpha * pose[p + 7]) & 0xff) << 24) | tint) >>> 0;
    }
  }

  private find(index: number): PartPicture | null {
    const picture = this.figure.data!.pictures[index];
    const frame = frames.find(picture.frame);
    if (!frame) return null;
    const sheet = this.sheets.get(frame.sheet);
    if (!sheet.texture) {
      sheet.waiting.add(this.view);
      return null;
    }
    const sx = picture.width / frame.width;
    const sy = picture.height / frame.height;
    const trim = frame.trim ?? { x: 0, y: 0, width: frame.width, height: frame.height };
    const box = {
      x: trim.x * sx - picture.width / 2,
      y: picture.height / 2 - (trim.y + trim.height) * sy,
      width: trim.width * sx,
      height: trim.height * sy,
    };
    const found = { ...quad(box, sheet.corners(frame)), sheet };
    this.stock[index] = found;
    return found;
  }
}

/** `bgr` is the card's order, `rgb` the game's. */
function multiplyTints(bgr: number, rgb: number): number {
  const red = ((bgr & 0xff) * (rgb >> 16)) / 255;
  const green = (((bgr >> 8) & 0xff) * ((rgb >> 8) & 0xff)) / 255;
  const blue = ((bgr >> 16) * (rgb & 0xff)) / 255;
  return (blue << 16) | (green << 8) | (red | 0);
}
