import type { Button } from '../../engine/components';
import { closeDialog } from '../ui_controller';
import { thumb, touchable } from './button';
import { look } from './look';
import { text } from './text';

/** Closes a pop-up that has no close button. */
export const noThanks = (y: number): Button =>
  touchable(
    'button_no_thanks',
    { y, w: 200, h: 64, touchArea: { y: -10, h: thumb }, onClick: closeDialog },
    text('label', 'ui.labelButtonNoThanks', { size: 30, color: look.softInk }),
  );
