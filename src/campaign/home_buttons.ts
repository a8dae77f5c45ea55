import { VMBattle } from '../battle/vm_battle';
import { use } from '../engine/build';
import { sGViewModel } from '../framework/g_view_model';
import type { HomeButton } from '../home/home_button';
import { nameForGuide } from '../ui/g_global_node';
import { iconButton } from '../ui/kit';
import { FubenButtonRootUI } from './dungeon/fuben_button_root_ui';
import { enumFubenType } from './local_fuben';

/**
 * The button of the dungeons, on the home page and on the world map. Without `hasWork`, so that a dungeon puts no badge
 * on the drawer's arrow.
 */
export const fubenButton: HomeButton = {
  canShow: () => sGViewModel.getModule(VMBattle).isFubneOpened(enumFubenType.fuben1),
  make(page) {
    const drawer = iconButton('button_fb', 'icon/dungeon', { text: 'ui.labelFunctionButtonFb' });
    nameForGuide(page, drawer);
    return { view: use(FubenButtonRootUI, { button: drawer }), drawer };
  },
};
