import type { NodeProps } from '../engine/build';
import type { Button } from '../engine/components';
import type { Node } from '../engine/node';
import { sGUI } from './g_ui';
import { button, look, type PopFrameOptions, patch, plainText, popFrame, text, touchable } from './kit';
import { closeDialog } from './ui_controller';

interface Rules extends Pick<PopFrameOptions, 'title' | 'ribbon'> {
  /** Text key of the rules. */
  rules: string;
  /** Height of the dialog. */
  h: number;
  /** Text key of the button. */
  ok?: string;
  lineHeight?: number;
}

/** A dialog that explains rules. */
export function rulesDialog(name: string, options: Rules): Node {
  const { rules, h, ok = 'ui.labelDetermine', lineHeight = 44, ...frame } = options;
  return popFrame(
    name,
    { ...frame, w: 660, h },
    patch(
      'well',
      'ui/well',
      { y: 42, w: 600, h: h - 240 },
      text('rules', rules, { w: 556, h: h - 270, size: 27, lineHeight, align: 'left' }),
    ),
    button('button_ok', { y: 96 - h / 2, w: 260, text: ok, onClick: closeDialog }),
  );
}

/** The round "?" button that opens a rules dialog. */
export function rulesButton(path: string, place: Omit<NodeProps, 'color'>): Button {
  return touchable(
    'button_tips',
    { w: 76, h: 76, ...place, onClick: () => sGUI.openDialogUI(path) },
    patch('back', 'ui/round_blue', { w: 58, h: 60 }),
    plainText('label', '?', { y: 2, size: 38, color: look.white }),
  );
}
