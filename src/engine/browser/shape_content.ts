/*
 * Builds the PixiJS objects for drawn shapes and for masks. Both exported functions return a
 * `Content` whose `release` destroys what was created for it, so the caller must call it once the
 * content is replaced. A picture mask also depends on its sheet: until that has a texture, the
 * content is empty and the view is put into `waiting`, which leads to another build when loading
 * ends.
 */
import { Graphics as Pen, Sprite as PixiSprite, Rectangle, Texture } from 'pixi.js';
import type { Graphics, Shape } from '../components/graphics';
import type { Mask } from '../components/mask';
import { frames } from '../frames';
import type { Content, NodeView } from './node_view';
import type { Sheets } from './sheets';

export function graphicsContent(graphics: Graphics): Content {
  const pen = new Pen();
  // Otherwise large shapes compile another shader, which stops a phone for a moment.
  pen.context.batchMode = 'batch';
  for (const shape of graphics.shapes) {
    outline(pen, shape);
    // Compared with undefined, because 0 is a valid colour (black).
    if (shape.fill !== undefined) pen.fill({ color: shape.fill, alpha: shape.fillAlpha ?? 1 });
    if (shape.stroke === undefined) continue;
    if (shape.fill !== undefined) outline(pen, shape);
    pen.stroke({
      color: shape.stroke,
      alpha: shape.strokeAlpha ?? 1,
      width: shape.strokeWidth ?? 1,
      cap: 'round',
      join: 'round',
    });
  }
  return { patches: [], object: pen, release: () => pen.destroy() };
}

function outline(pen: Pen, shape: Shape): void {
  switch (shape.kind) {
    case 'rect':
      if (shape.radius) pen.roundRect(shape.x, shape.y, shape.width, shape.height, shape.radius);
      else pen.rect(shape.x, shape.y, shape.width, shape.height);
      break;
    case 'circle':
      pen.circle(shape.x, shape.y, shape.radius);
      break;
    case 'ellipse':
      pen.ellipse(shape.x, shape.y, shape.radiusX, shape.radiusY);
      break;
    default:
      // The second argument closes the path, so only a polygon gets a line from its last point to
      // its first.
      pen.poly(shape.points, shape.kind === 'polygon');
  }
}

export function maskContent(mask: Mask, view: NodeView, sheets: Sheets): Content {
  const { x, y, width, height } = view.source.contentRect;
  if (mask.type === 'picture') return pictureMask(mask, view, sheets);
  const pen = new Pen();
  // PixiJS wants the centre and half the size: a rectangle at 10, 20 of 100 × 40 gives the centre
  // 60, 40 and the radii 50 and 20.
  if (mask.type === 'ellipse') pen.ellipse(x + width / 2, y + height / 2, width / 2, height / 2);
  else if (mask.radius) pen.roundRect(x, y, width, height, mask.radius);
  else pen.rect(x, y, width, height);
  pen.fill(0xffffff);
  return { patches: [], mask: { shape: pen, inverted: mask.inverted }, release: () => pen.destroy() };
}

function pictureMask(mask: Mask, view: NodeView, sheets: Sheets): Content {
  const frame = frames.find(mask.frame);
  const sheet = frame && sheets.get(frame.sheet);
  if (!frame || !sheet?.texture) {
    // An unknown frame has no sheet, so nothing is awaited for it.
    sheet?.waiting.add(view);
    return { patches: [] };
  }
  const { x, y, width, height } = frame.area;
  const texture = new Texture({ source: sheet.texture.source, frame: new Rectangle(x, y, width, height) });
  const shape = new PixiSprite(texture);
  const box = view.source.contentRect;
  const trim = frame.trim ?? { x: 0, y: 0, width: frame.width, height: frame.height };
  const sx = box.width / frame.width;
  const sy = box.height / frame.height;
  // The y axis of the box points up, so the picture hangs from the upper edge and is flipped by
  // the negative scale. Example: a frame of 100 × 50 in a box of 200 × 100 at 0, 0 gives sx = sy =
  // 2. A trim of 80 × 40 at 10, 5 then starts at 20, 90 and reaches down to 10.
  shape.position.set(box.x + trim.x * sx, box.y + box.height - trim.y * sy);
  shape.scale.set((trim.width * sx) / width, (-trim.height * sy) / height);
  // Without this, `tidy` could destroy the texture of a visible mask.
  const letGo = sheet.hold();
  return {
    patches: [],
    mask: { shape, inverted: mask.inverted },
    release: () => {
      shape.destroy();
      // Frees only this cut-out. The source belongs to the sheet and is shared with its other
      // pictures.
      texture.destroy();
      letGo();
    },
  };
}
