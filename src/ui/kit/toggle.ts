/*
 * Builds a switch or a check box from two pictures, one for each state, and hands both nodes to
 * the engine's toggle as its marks.
 */
import type { Content, NodeProps } from '../../engine/build';
import { use } from '../../engine/build';
import { toggle as plainToggle, sprite, type Toggle } from '../../engine/components';
import { ClickSound } from '../widgets/click_sound';

export interface ToggleProps extends Omit<NodeProps, 'color'> {
  isChecked?: boolean;
  /** A switch or a check box. */
  look?: 'switch' | 'check';
}

/** A control with the states on and off. */
export function toggle(name: string, props: ToggleProps = {}, ...content: Content[]): Toggle {
  const { look = 'switch', isChecked = false, ...place } = props;
  // `frame` is the common start of both picture paths: "ui/check" leads to "ui/check_on" and
  // "ui/check_off".
  const [frame, w, h] = look === 'switch' ? ['ui/toggle', 116, 64] : ['ui/check', 56, 58];
  const on = sprite('checkmark', `${frame}_on`, { w: w as number, h: h as number });
  const off = sprite('Background', `${frame}_off`, { w: w as number, h: h as number });
  // A size in `place` changes the control's own node, but the two pictures keep theirs.
  return plainToggle(
    name,
    { w: w as number, h: h as number, ...place, isChecked, checkMark: on.node, offMark: off.node },
    use(ClickSound),
    off,
    on,
    ...content,
  );
}
