import { node } from '../../engine/build';
import { row, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { button, type FaceButton, look, patch, plainText } from '../../ui/kit';

/** Frames of the six steps of talents. */
export const talentFrames = (size: number): Node =>
  node(
    'frames',
    {},
    Array.from({ length: 6 }, (_, i) =>
      sprite(`quality${i + 1}`, `images/tf/frame${i + 1}`, { w: size, h: size, active: false }),
    ),
  );

/** "Lv." and the level that code fills in. */
export function talentLevel(place: { x?: number; y?: number; size: number }) {
  const { size, ...at } = place;
  const label = plainText('label_lv', '', { size, color: look.white });
  return {
    label,
    plate: patch(
      'level',
      'ui/chip',
      { ...at, w: size * 3.6, h: size * 1.5 },
      row(
        'layout',
        { spacingX: 2, resize: 'container' },
        plainText('caption', 'Lv.', { size: size * 0.85, color: look.white }),
        label,
      ),
    ).node,
  };
}

export const learnButton = (props: Partial<Parameters<typeof button>[1]>): FaceButton =>
  button('button_upgrade', { price: 'images/main/ui228', ...props });
