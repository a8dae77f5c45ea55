/*
 * Turns labels and rich texts into patches for a view. Both describe their text as runs, which
 * `textContent` has drawn into one picture, and rich text adds a patch for each inline picture
 * whose sheet has a texture. The result also carries `place`, which updates the patches from the
 * view, and `release`, which gives back what was taken. Without anything to draw the result is
 * null.
 */
import type { Label } from '../components/label';
import type { RichText } from '../components/rich_text';
import { frames } from '../frames';
import type { Rect } from '../math';
import type { Content, NodeView } from './node_view';
import { Patch } from './patch';
import type { Sheets } from './sheets';
import { quad } from './sprite_shape';
import type { TextPictures, TextRun } from './text_pictures';

export function labelContent(label: Label, view: NodeView, texts: TextPictures): Content | null {
  const { node, lines, shownFontSize, shownLineHeight } = label;
  const box = node.contentRect;
  // The share of the free space that lies left of the line. A line wider than the box makes this
  // space negative, so a centred one sticks out equally on both sides.
  const free = { left: 0, center: 0.5, right: 1 }[label.align];
  const below = { top: 1, center: 0.5, bottom: 0 }[label.verticalAlign];
  const height = lines.length * shownLineHeight;
  // The upper edge of the block of lines, as y grows upwards. Two lines of 20 centred in a box
  // from 0 to 100 give 70, and the middles of the lines are at 60 and 40.
  const top = box.y + (box.height - height) * below + height;
  const runs = lines.map(
    ({ text, width }, i): TextRun => ({
      text,
      x: box.x + (box.width - width) * free,
      y: top - (i + 0.5) * shownLineHeight,
      width,
      fontSize: shownFontSize,
      font: label.font,
      bold: label.bold,
      italic: label.italic,
      underline: label.underline,
      spacing: label.spacing,
      color: node.color,
      outlineWidth: label.outlineWidth,
      outlineColor: label.grey ? greyOf(label.outlineColor) : label.outlineColor,
      shadowX: label.shadowX,
      shadowY: label.shadowY,
      shadowColor: label.shadowColor,
    }),
  );
  return textContent(runs, view, texts, label.overflow === 'clamp' ? box : undefined);
}

/** A grey with the brightness of the colour. */
function greyOf(color: number): number {
  // The weights add up to 1, so the result fits in one byte, and the multiplication copies it to
  // red, green and blue. Pure green 0x00ff00 gives 150, so 0x969696. The colour must come without
  // alpha, which would count as red.
  const light = Math.round((color >> 16) * 0.3 + ((color >> 8) & 255) * 0.59 + (color & 255) * 0.11);
  return light * 0x010101;
}

export function richTextContent(
  rich: RichText,
  view: NodeView,
  texts: TextPictures,
  sheets: Sheets,
): Content | null {
  const runs = rich.pieces
    .filter((piece) => !piece.frame)
    .map(
      (piece): TextRun => ({
        ...piece,
        font: rich.font,
        spacing: 0,
        color: piece.color ?? rich.node.color,
        shadowX: 0,
        shadowY: 0,
        shadowColor: 0,
      }),
    );
  const text = textContent(runs, view, texts);
  // The text comes first in the list, and the inline pictures follow it.
  const patches = text?.patches ?? [];
  const letGo = [text?.release];
  for (const { frame, x, y, width, height } of rich.pieces) {
    const info = frame ? frames.find(frame) : null;
    if (!info) continue;
    const sheet = sheets.get(info.sheet);
    // The y of a piece is its middle, but a box starts at its lower edge.
    const box = { x, y: y - height / 2, width, height };
    if (!sheet.texture) {
      sheet.waiting.add(view);
      continue;
    }
    patches.push(new Patch(sheet.texture, quad(box, sheet.corners(info)), view.groupTransform));
    letGo.push(sheet.hold());
  }
  // Nothing needs a release here, since whatever is taken also adds a patch.
  if (!patches.length) return null;
  const release = (): void => {
    for (const end of letGo) end?.();
  };
  return { patches, place: followOpacity(patches), release };
}

function textContent(runs: TextRun[], view: NodeView, texts: TextPictures, clip?: Rect): Content | null {
  const taken = texts.take(runs, clip);
  if (!taken) return null;
  const { texture, corners, box } = taken.picture;
  const patches = [new Patch(texture, quad(box, corners), view.groupTransform)];
  return { patches, place: followOpacity(patches), release: taken.release };
}

/** The picture of a text has its colours already, so only the node's opacity applies. */
const followOpacity =
  (patches: Patch[]) =>
  (view: NodeView): void => {
    // Keeps the highest byte, the opacity, and makes the rest white: 0x80123456 becomes
    // 0x80ffffff. Bit operations give signed numbers, and `>>> 0` makes the result positive again.
    const color = ((view.groupColorAlpha & 0xff000000) | 0xffffff) >>> 0;
    for (const patch of patches) {
      patch.transform = view.groupTransform;
      patch.color = color;
      // Rounds to whole pixels, or the text would blur. Not for rotated texts.
      patch.roundPixels = view.groupTransform.b ? 0 : 1;
    }
  };
