/*
 * Fills the shared rules dialog with the texts of the sign-up activity; the height and line
 * spacing are set for this text.
 */
import type { Node } from '../../../engine/node';
import { rulesDialog } from '../../../ui/rules_dialog';

/** The rules of the sign-up activity. */
export default function activityIphoneBottomTips(): Node {
  return rulesDialog('activity_iphone_bottom_tips', {
    title: 'ui.labelActivityIphoneBottomTipsBt',
    rules: 'ui.labelActivityIphoneBottomTips',
    ok: 'ui.labelActivityIphoneBottomTipsButtonName',
    h: 960,
    lineHeight: 40,
  });
}
