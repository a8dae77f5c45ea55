/*
 * Builds a small dialog that announces a special day, with a button that leads to the check-in and
 * a cross. The controls and pages are made first, because the same objects go to the component and
 * into the dialog's tree.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { button, closeButton, popFrame } from '../../../ui/kit';
import { CheckIn7DaysAdUI } from '../../check_in_7_days_ad_ui';
import { rewardPages } from '../../reward_pages';

export default function signAdReward(): Node {
  const pages = rewardPages({ y: 42 });
  const open = button('button_goto', { y: -122, w: 320, h: 100, text: 'ui.labelButtonAdGoto' });
  const close = closeButton({ x: 314, y: 186, z: 30, sound: 'buttonClick' });
  return popFrame(
    'sign_ad_reward',
    { title: 'ui.labelSignDayTips1', w: 680, h: 420, close: false, shadeCloses: true },
    use(CheckIn7DaysAdUI, { buttonGoto: open, buttonConfirm: close, nodeNearestRewardAd: pages }),
    pages,
    open,
    close,
  );
}
