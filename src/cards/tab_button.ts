/*
 * Builds a tab button from two complete faces, one for each state, stacked in one touchable node.
 */
import { type Button, sprite } from '../engine/components';
import { badge, patch, type TouchableProps, text, touchable } from '../ui/kit';
import { look } from '../ui/kit/look';

interface TabButtonProps extends Omit<TouchableProps, 'sound' | 'onClick'> {
  w: number;
  h: number;
  text: string;
  icon?: string;
}

/** Layout of a tab's button. It has one child for each state: "select", and "normal" with the badge "red_dot". */
export function tabButton(name: string, { text: key, icon, ...place }: TabButtonProps): Button {
  const { w, h } = place;
  // With an icon, a 170 wide tab has it from -79 to -39, and the label runs from -39 to 75.
  // Without one, the label is centred and 154 wide.
  const face = (state: string, frame: string, outline: 'tabOff' | 'tabOn') =>
    patch(
      state,
      frame,
      { w, h },
      !!icon && sprite('icon', icon, { x: 26 - w / 2, w: 40, h: 42 }),
      text('label', key, {
        x: icon ? 18 : 0,
        w: w - (icon ? 56 : 16),
        h: h * 0.6,
        size: Math.round(h * 0.42),
        color: look.white,
        outline,
      }),
    );
  const normal = face('normal', 'ui/tab_off', 'tabOff');
  // Only the normal face gets the badge, 14 in from the right edge and 10 below the top.
  normal.node.addChild(badge('red_dot', { x: w / 2 - 14, y: h / 2 - 10 }).node);
  return touchable(name, { ...place, sound: '' }, normal, face('select', 'ui/tab_on', 'tabOn'));
}
