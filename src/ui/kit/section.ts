/*
 * Builds two small pieces for panels: a heading row with a wing on each side of its label, and a
 * picture with a hint text as its child.
 */
import type { NodeProps } from '../../engine/build';
import { sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { fitRow } from './fit_row';
import { look } from './look';
import { picture } from './patch';
import { text } from './text';

/** A heading within a panel, with a decoration on both sides. */
export function sectionTitle(name: string, key: string, { w = 480, ...place }: NodeProps = {}): Node {
  return fitRow(
    name,
    { room: w, spacingX: 16, ...place },
    picture('left', 'ui/section_wing', { w: 90, h: 16 }),
    text('label', key, { size: 32, color: look.heading }),
    picture('right', 'ui/section_wing', { w: 90, h: 16, scale: [-1, 1] }),
  ).node;
}

/** The hint in an empty list. */
export function emptyHint(name: string, key: string, place: NodeProps = {}): Node {
  // The label is a child of the picture, so its middle is 20 below the picture's lower edge at the
  // default height: 110 - 180 / 2.
  const hint = text('label', key, { y: -110, w: 420, size: 28, color: look.softInk });
  return sprite(name, 'ui/empty', { w: 200, h: 180, ...place }, hint).node;
}
