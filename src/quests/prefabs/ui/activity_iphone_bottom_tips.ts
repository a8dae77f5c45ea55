import type { Node } from '../../../engine/node';
import { button, patch, popFrame, text } from '../../../ui/kit';
import { closeDialog } from '../../../ui/ui_controller';

/** The rules of the sign-up activity. */
export default function activityIphoneBottomTips(): Node {
  return popFrame(
    'activity_iphone_bottom_tips',
    { title: 'ui.labelActivityIphoneBottomTipsBt', w: 660, h: 960 },
    patch(
      'back',
      'ui/well',
      { y: 48, w: 600, h: 700 },
      text('rules', 'ui.labelActivityIphoneBottomTips', {
        w: 556,
        h: 670,
        size: 27,
        lineHeight: 40,
        align: 'left',
      }),
    ),
    button('button_ok', {
      y: -382,
      w: 260,
      text: 'ui.labelActivityIphoneBottomTipsButtonName',
      onClick: closeDialog,
    }),
  );
}
