import { use } from '../engine/build';
import type { Button } from '../engine/components';
import type { Node } from '../engine/node';
import { nodeAt } from '../engine/touch';
import { sGViewModel } from '../framework/g_view_model';
import { VMVIP } from '../shop/vm_vip';
import { nameForGuide } from '../ui/g_global_node';
import { iconButton, look, picture, plainText, thumb, touchable } from '../ui/kit';
import { DoubleCollectButtonRoot } from './double_collect_button_root';
import type { HomeButton } from './home_button';

/** On a short screen, the clock is in front of a building. This lets the building keep the touches on its area. */
function spareBuildings(clock: Button, page: Node): void {
  const area = clock.node.touchArea!;
  const hits = area.hits.bind(area);
  area.hits = (point) => hits(point) && !nodeAt(point, page.getChildByName('map'));
}

/** Double collection: a button in the drawer, or a clock below the arrow while it runs. */
export const doubleCollectButton: HomeButton = {
  canShow: () => sGViewModel.getModule(VMVIP).canShowDoubleCollectButton(),
  make(page) {
    const drawer = iconButton('button_doubleCollect', 'icon/clock', {
      text: 'ui.labelFunctionButtonDoubleCollect',
    });
    const remainTimeLabel = plainText('label_time', '', { y: -14, size: 24, color: look.gold });
    const icon = picture('icon', 'icon/clock', { y: 12, w: 56, h: 56 });
    // Begins below the name of the button above the clock.
    const touchArea = { y: -8 };
    const side = touchable('blessing', { w: thumb, h: thumb, touchArea }, icon, remainTimeLabel);
    spareBuildings(side, page);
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
