/*
 * Lays out the privacy dialog and hands its two buttons to `PrivatePolicyUI`, which attaches their
 * click handlers when it loads.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { button, patch, popFrame, text } from '../../../ui/kit';
import { PrivatePolicyUI } from '../../private_policy_ui';

/** The privacy policy. There is no button to refuse it. */
export default function policyMessageBox(): Node {
  // Neither button has an `onClick` here, so both must reach the component as well as the frame.
  const more = button('more', { x: -140, y: -290, color: 'blue', text: 'ui.privacyPolicyMore' });
  const accept = button('accept', { x: 140, y: -290, text: 'ui.privacyPolicyAccept' });
  // With `close: false`, accepting is the only action here that removes the dialog.
  return popFrame(
    'policy_message_box',
    { title: 'ui.privacyPolicyTitle', h: 780, close: false },
    use(PrivatePolicyUI, {
      buttonMore: more,
      buttonAccept: accept,
    }),
    patch(
      'sheet',
      'ui/sheet',
      { y: 50, w: 550, h: 520 },
      text('content', 'ui.privacyPolicyContent', { w: 500, h: 480, size: 28, lineHeight: 42, align: 'left' }),
    ),
    more,
    accept,
  );
}
