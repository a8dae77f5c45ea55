import { use } from '../engine/build';
import { sGViewModel } from '../framework/g_view_model';
import { VMVIP } from '../shop/vm_vip';
import { nameForGuide } from '../ui/g_global_node';
import { iconButton, look, picture, plainText, thumb, touchable } from '../ui/kit';
import { DoubleCollectButtonRoot } from './double_collect_button_root';
import type { HomeButton } from './home_button';

/** Double collection: a button in the drawer, or a clock below the arrow while it runs. */
export const doubleCollectButton: HomeButton = {
  canShow: () => sGViewModel.getModule(VMVIP).canShowDoubleCollectButton(),
  make(page) {
    const drawer = iconButton('button_doubleCollect', 'icon/clock', {
      text: 'ui.labelFunctionButtonDoubleCollect',
    });
    const remainTimeLabel = plainText('label_time', '', { y: -26, size: 24, color: look.gold });
    const icon = picture('icon', 'icon/clock', { w: 56, h: 56 });
    const side = touchable('blessing', { w: thumb, h: thumb }, icon, remainTimeLabel);
    nameForGuide(page, drawer);
    const view = use(DoubleCollectButtonRoot, {
      button: drawer,
      hasBuffTipButton: side,
      hasBuffNode: side.node,
      remainTimeLabel,
    });
    return { view, drawer, side };
  },
};
