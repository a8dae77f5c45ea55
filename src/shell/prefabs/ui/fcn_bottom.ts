/*
 * Shows the age rating in a dialog, with a text that depends on whether this is a browser build.
 */
import type { Node } from '../../../engine/node';
import { isBrowserBuild } from '../../../platform/hosts/host_runtimes';
import { button, patch, popFrame, text } from '../../../ui/kit';
import { closeDialog } from '../../../ui/ui_controller';

/** The age rating, and the rules that protect young players. */
export default function fcnBottom(): Node {
  // Chosen once, when the dialog is built. Both texts use the same label of 500 by 600.
  const rating = isBrowserBuild() ? 'ui.suitableAgeDescInBrowser' : 'ui.suitableAgeDesc';
  return popFrame(
    'fcn_bottom',
    { title: 'ui.labelFcnBt', h: 900 },
    patch(
      'sheet',
      'ui/sheet',
      { y: 50, w: 550, h: 640 },
      text('desc', rating, { w: 500, h: 600, size: 26, lineHeight: 38, align: 'left' }),
    ),
    button('ok', { y: -350, text: 'ui.labelButtonFcnOk', onClick: closeDialog }),
  );
}
