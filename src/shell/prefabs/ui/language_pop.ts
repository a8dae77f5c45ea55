/*
 * Shows the language dialog, whose single button, for Simplified Chinese, does nothing but close
 * it.
 */
import type { Node } from '../../../engine/node';
import { button, popFrame } from '../../../ui/kit';
import { closeDialog } from '../../../ui/ui_controller';

export default function languagePop(): Node {
  return popFrame(
    'language_pop',
    { title: 'ui.labelNowLanguageName', w: 560, h: 360 },
    button('zh', { w: 380, h: 96, plain: '简体中文', onClick: closeDialog }),
  );
}
