/*
 * Builds the node trees of soldier slots, singly and as a grid. The result has no soldier data:
 * the plus, the lock, the quality frames and the soldier part all start hidden, and a
 * `SoldierSlotUI` on the slot switches them. That class looks nodes up by path, such as `bg/add`
 * or `star_root/ui144/label_number`, so a renamed or moved node would silently stay unfilled.
 */
import { type NodeProps, node } from '../../engine/build';
import { type Button, grid, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { look, patch, plainText, type TouchableProps, touchable } from '../../ui/kit';
import { maxLineupSlots } from './lineup';

interface SlotProps extends TouchableProps {
  /**
   * Also the height. The inner parts scale with it: at 108, the icon is 86.4 wide.
   */
  w?: number;
}

/** Layout of a soldier slot. A `SoldierSlotUI` fills it. */
function soldierSlot(name: string, { w = 108, ...props }: SlotProps = {}): Button {
  // Node names are one lower than picture numbers: `quality1` shows `ui/quality2`.
  const qualities = [2, 3, 4].map((frame) =>
    patch(`quality${frame - 1}`, `ui/quality${frame}`, { w, h: w, active: false }),
  );
  return touchable(
    name,
    { ...props, w, h: w },
    sprite(
      'bg',
      'images/cards/place',
      { w, h: w },
      sprite('add', 'images/cards/place_add', { w: w * 0.42, h: w * 0.42, active: false }),
      sprite('lock', 'ui/lock', { w: w * 0.48, h: w * 0.48, opacity: 170, active: false }),
    ),
    node(
      'have_skill_root',
      { w, h: w, active: false },
      node('quality_root', {}, qualities),
      sprite('icon', '', { y: w * 0.05, w: w * 0.8, h: w * 0.8 }),
      node(
        'star_root',
        { x: w * 0.3, y: -w * 0.3 },
        sprite(
          'ui144',
          'images/cards/star',
          { w: w * 0.46, h: w * 0.46 },
          plainText('label_number', '', { y: 1, size: Math.round(w * 0.2), color: look.white }),
        ),
      ),
    ),
  );
}

interface SlotsProps extends Omit<NodeProps, 'color'> {
  count?: number;
  columns?: number;
  /** Width of one slot. */
  slot?: number;
  sound?: TouchableProps['sound'];
}

/** Layout of the slots of a line-up, in rows. */
export function soldierSlots(name: string, props: SlotsProps = {}): Node {
  const { count = maxLineupSlots, columns = 5, slot = 108, sound, ...place } = props;
  // Five slots of 108 with four gaps take 588, which fits the board of 630 in `readyPanel`.
  const gap = 12;
  return grid(
    name,
    { ...place, columns, spacingX: gap, spacingY: gap, resize: 'container' },
    Array.from({ length: count }, (_, i) => soldierSlot(`slot${i + 1}`, { w: slot, sound })),
  ).node;
}
