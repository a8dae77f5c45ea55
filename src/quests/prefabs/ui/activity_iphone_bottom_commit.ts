/*
 * Builds the sign-up form, where the player enters a name and a phone number. Both edit boxes and
 * the button go to `SfyyCommitUI`, which handles the input.
 */
import { use } from '../../../engine/build';
import { type EditBox, editBox } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, popFrame, text } from '../../../ui/kit';
import { SfyyCommitUI } from '../../sfyy_commit_ui';

/**
 * Applies to the name and the phone number alike.
 */
const maxLength = 20;

export default function activityIphoneBottomCommit(): Node {
  const name = field('player_name', '请输入姓名', 74);
  name.autofocus = true;
  const phone = field('phone_number', '请输入手机号码', -72);
  const caption = { w: 460, h: 38, size: 29, align: 'left' } as const;
  const commit = button('button_commit', {
    y: -190,
    w: 280,
    text: 'ui.labelActivityIphoneBottomCommitButtonName',
  });
  // Each caption is centred 62 above its field, as with 136 and 74. Half the heights, 19 and 38,
  // take up 57 of that, which leaves a gap of 5.
  return popFrame(
    'activity_iphone_bottom_commit',
    { title: 'ui.labelActivityIphoneBottomCommitBt', w: 600, h: 560, y: 60 },
    use(SfyyCommitUI, { playerNameEditBox: name, phoneNumberEditBox: phone, commitButton: commit }),
    text('caption_name', 'ui.labelActivityIphoneBottomCommitPlayerName', { ...caption, y: 136 }),
    name,
    text('caption_phone', 'ui.labelActivityIphoneBottomCommitPhoneNumber', { ...caption, y: -10 }),
    phone,
    commit,
  );
}

function field(name: string, placeholder: string, y: number): EditBox {
  const size = { w: 480, h: 76 };
  const made = editBox(name, { ...size, y, size: 32, margin: 22, color: look.ink, placeholder, maxLength });
  // Index 0 puts the background ahead of the children that the edit box already has, so that it
  // lies behind the text.
  made.node.insertChild(patch('background', 'ui/well', size).node, 0);
  return made;
}
