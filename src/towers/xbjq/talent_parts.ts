import { node } from '../../engine/build';
import { type Label, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { button, type FaceButton, look, patch, plainText } from '../../ui/kit';

/** The frames of talents, all hidden. `XbjqTalentInfoUI` shows one of them. */
export const talentFrames = (size: number): Node =>
  node(
    'frames',
    {},
    Array.from({ length: 6 }, (_, i) =>
      sprite(`quality${i + 1}`, `images/tf/frame${i + 1}`, { w: size, h: size, active: false }),
    ),
  );

/** "Lv." with a label for the level. Returns the label. */
export function talentLevel({ size, ...place }: { x?: number; y: number; size: number }): Label {
  const label = plainText('label_lv', '', { x: size * 0.8, size, color: look.white });
  const caption = plainText('caption', 'Lv.', { x: size * -0.7, size: size * 0.85, color: look.white });
  patch('level', 'ui/chip', { ...place, w: size * 3.8, h: size * 1.5 }, caption, label);
  return label;
}

export const learnButton = (props: Partial<Parameters<typeof button>[1]>): FaceButton =>
  button('button_upgrade', { price: 'images/main/ui228', ...props });
