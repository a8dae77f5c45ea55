import type { Sprite } from '../components/sprite';
import { type FrameInfo, frames } from '../frames';
import type { Rect } from '../math';
import type { Content, NodeView } from './node_view';
import { Patch } from './patch';
import type { Sheet, Sheets } from './sheets';
import { type SpriteLook, spriteShape } from './sprite_shape';

/**
 * One object shared by the sprites that have nothing to draw, so no patches may be added to it.
 */
const NOTHING: Content = { patches: [] };
const missing = new Set<string>();

function tellMissing(path: string): void {
  if (!missing.has(path)) console.warn(`[engine] there is no picture "${path}"`);
  missing.add(path);
}

export function spriteContent(sprite: Sprite, view: NodeView, sheets: Sheets): Content {
  for (const path of [sprite.frame, sprite.standIn]) {
    const frame = frames.find(path);
    if (frame) {
      const sheet = sheets.get(frame.sheet);
      if (sheet.texture) return pictureContent(sprite, view, frame, sheet);
      sheet.waiting.add(view);
    } else if (path) tellMissing(path);
  }
  return NOTHING;
}

function pictureContent(sprite: Sprite, view: NodeView, frame: FrameInfo, sheet: Sheet): Content {
  const { look, box } = withoutMargins(sprite, frame, view.source.contentRect);
  const shape = spriteShape(look, box, sheet.corners(frame));
  const patch = new Patch(sheet.texture!, shape, view.groupTransform);
  patch.grey = sprite.grey;
  if (sprite.glow) patch.blendMode = 'add';
  return { patches: [patch], release: sheet.hold() };
}

/** Sheets contain pictures without their transparent margins. Calculates the size and place of the rest. */
function withoutMargins(sprite: Sprite, frame: FrameInfo, box: Rect): { look: SpriteLook; box: Rect } {
  const { type, fillType, fillStart, fillRange, fillCenterX, fillCenterY } = sprite;
  const { trim, border, width, height } = frame;
  const look: SpriteLook = {
    type,
    fillType,
    fillStart,
    fillRange,
    fillCenterX,
    fillCenterY,
    width,
    height,
    border,
  };
  if (!trim) return { look, box };
  const right = width - trim.x - trim.width;
  // `trim.y` counts from the top, but `box.y` is the lower edge. So the lower margin is what moves
  // the box up.
  const bottom = height - trim.y - trim.height;
  look.width = trim.width;
  look.height = trim.height;
  // The transparent margins of a nine-patch keep their size, all others scale with the picture.
  const stretches = type !== 'sliced' || !border;
  // With width 100, `trim.x` 10 and `trim.width` 70, `right` is 20. A box 200 wide gives a scale
  // of 2, so the rest starts 20 further right and is 140 wide.
  const sx = stretches ? box.width / width : 1;
  const sy = stretches ? box.height / height : 1;
  // A new array, because `border` belongs to the frame. A left border of 20 with 5 trimmed becomes
  // 15.
  if (border) look.border = [border[0] - trim.x, border[1] - trim.y, border[2] - right, border[3] - bottom];
  return {
    look,
    box: {
      x: box.x + trim.x * sx,
      y: box.y + bottom * sy,
      width: box.width - (trim.x + right) * sx,
      height: box.height - (trim.y + bottom) * sy,
    },
  };
}
