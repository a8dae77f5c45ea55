import { node } from '../engine/build';
import { grid, type Sprite, sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { look, patch, plainText, progressBar, text } from '../ui/kit';
import { buildingTypes } from './building_type';

const columns = 3;
const gap = 8;
const cellWidth = 186;
/** Height of a cell in a grid with three rows. */
const minHeight = 122;
const maxHeight = 300;

/** Cells for the three, six or nine buildings of an age, each with its level as a progress bar. */
export function ageBuildingGrid(place: { y: number }): Node {
  return grid(
    'building_root',
    { ...place, columns, spacingX: 10, spacingY: gap, resize: 'container' },
    buildingTypes.map(cell),
  ).node;
}

function cell(type: number): Sprite {
  return patch(
    `building${type}`,
    'ui/sheet',
    { w: cellWidth, h: minHeight },
    sprite('icon', '', { x: -52, y: 30, w: 68, h: 73 }),
    text('caption', `ui.labelAgeBuildingName${type}`, {
      x: 34,
      y: 26,
      w: 96,
      h: 34,
      size: 27,
      color: look.heading,
    }),
    node('layout', { y: -20 }, plainText('Label_attribute1', '', { w: cellWidth - 18, h: 30, size: 23 })),
    progressBar('progressBar', { y: -44, w: cellWidth - 28, h: 18 }),
  );
}

/** With three or six buildings, makes the cells taller and puts a large picture above the texts. */
export function fillAgeBuildingGrid(root: Node): void {
  const cells = root.children.filter((child) => child.active);
  const rows = Math.ceil(cells.length / columns);
  if (rows === columns) return;
  const room = (minHeight + gap) * 3 - gap;
  const height = Math.min(maxHeight, (room + gap) / rows - gap);
  const foot = -height / 2;
  for (const each of cells) {
    each.height = height;
    // The pictures have wide transparent margins, so they can be larger than the free space.
    const size = Math.min(215, (height - 100) * 1.6);
    const icon = each.getChildByName('icon')!;
    icon.setSize(size * 0.93, size);
    icon.setPosition(0, foot + 86 + size / 2);
    each.getChildByName('caption')!.setPosition(0, foot + 72);
    each.getChildByName('layout')!.y = foot + 42;
    each.getChildByName('progressBar')!.y = foot + 18;
  }
}
