/*
 * Lays out the dialog to change the player's name: an edit box and a confirm button, both handed
 * to ArenaChangeNameUI.
 */
import { use } from '../../../engine/build';
import { editBox } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, popFrame } from '../../../ui/kit';
import { ArenaChangeNameUI } from '../../arena_change_name_ui';
import { longestName } from '../../ranking/arena_service';

export default function arenaChangeName(): Node {
  // Shared by the edit box and its background, so that the visible field matches the one that
  // takes input.
  const size = { w: 480, h: 88 };
  const field = editBox(
    'name',
    {
      ...size,
      y: 44,
      size: 36,
      margin: 24,
      color: look.ink,
      placeholder: '请输入姓名',
      maxLength: longestName,
      autofocus: true,
    },
    patch('back', 'ui/well', size),
  );
  const confirm = button('button_determine', {
    y: -88,
    w: 320,
    h: 104,
    text: 'ui.labelArenaChangeNameConfirmButtonBt',
  });
  return popFrame(
    'arena_change_name',
    // High enough for a phone's keyboard below it.
    { title: 'ui.labelArenaChangeNameBt', w: 600, h: 400, y: 140 },
    use(ArenaChangeNameUI, { editBox: field, confirmButton: confirm }),
    field,
    confirm,
  );
}
