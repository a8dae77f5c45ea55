/*
 * Describes buttons of the home page as `HomeButton` objects. `make` builds the icon button,
 * passes it to `nameForGuide` together with the page, and binds it to the component that runs it.
 * The result holds what `use` returns and the button itself, as `drawer` or as `side`. `canShow`
 * and `hasWork` ask the view models, so they don't depend on `make`.
 */
import { node, use } from '../engine/build';
import { sGViewModel } from '../framework/g_view_model';
import type { HomeButton } from '../home/home_button';
import { nameForGuide } from '../ui/g_global_node';
import { badge, iconButton } from '../ui/kit';
import { CheckinButton } from './checkin_button';
import { StoreButtonRootUI } from './store_button_root_ui';
import { VIPButtonRootUI } from './vip_button_root_ui';
import { VIPFirstADRewardButtonRootUI } from './vip_first_ad_reward_button_root_ui';
import { VMCheckIn } from './vm_check_in';
import { VMVIP } from './vm_vip';

/**
 * Looks the module up at each call, so importing this file doesn't need the view models yet.
 */
const vip = () => sGViewModel.getModule(VMVIP);
const checkIn = () => sGViewModel.getModule(VMCheckIn);

/**
 * A function, because each button needs a badge node of its own. `CheckinButton` passes the same
 * name, `reddot`, to `RedDot`.
 */
const mark = () => badge('reddot', { x: 28, y: 34 });

export const vipButton: HomeButton = {
  canShow: () => vip().canShowButton(),
  // A button that can't be shown reports no work, even if its red dot would be on.
  hasWork: () => vip().canShowButton() && vip().hasVIPReddot(),
  make(page) {
    const text = 'ui.labelFunctionButtonVip';
    const drawer = iconButton('button_vip', 'icon/vip', { text }, node('root', {}, mark()));
    nameForGuide(page, drawer);
    return { view: use(VIPButtonRootUI, { button: drawer }), drawer };
  },
};

/** The button for the first video's reward. */
export const firstAdButton: HomeButton = {
  make(page) {
    const side = iconButton('button_first_ad_reward', 'icon/gift', { text: 'ui.labelFirstAdRewardBt' });
    nameForGuide(page, side);
    return { view: use(VIPFirstADRewardButtonRootUI, { button: side }), side };
  },
};

export const checkInButton: HomeButton = {
  canShow: () => checkIn().canShowButton(),
  hasWork: () => checkIn().canShowButton() && checkIn().hasAnythingToDo(),
  make(page) {
    const text = 'ui.labelFunctionButtonSign';
    const drawer = iconButton('button_sign', 'icon/checkin', { text }, mark());
    nameForGuide(page, drawer);
    return { view: use(CheckinButton, { nodeButton: drawer.node }), drawer };
  },
};

export const storeButton: HomeButton = {
  make(page) {
    const side = iconButton('button_shop', 'icon/shop', { text: 'ui.labelShopButtonName' }, mark());
    nameForGuide(page, side);
    return { view: use(StoreButtonRootUI, { button: side }), side };
  },
};
