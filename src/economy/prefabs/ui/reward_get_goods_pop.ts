import { node, use } from '../../../engine/build';
import { Button, type Clip, clips, Label, Sprite, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { EncourageIconUI } from '../../../platform/encourage_icon_ui';
import { GGlobalNode } from '../../../ui/g_global_node';
import { button, closeButton, look, plainText, popFrame } from '../../../ui/kit';
import { CurrencyRewardUI } from '../../currency_reward_ui';
import { burst, burstTracks, popUp, turning } from '../../reward_motion';

const appear: Clip = {
  name: 'reward_get_goods_anim',
  duration: 1,
  tracks: [
    ...popUp('light', 0.05, 0.5),
    ...popUp('icon_root', 0.08, 0.42),
    ...popUp('name', 0.24, 0.3),
    ...popUp('count', 0.34, 0.36),
    ...burstTracks('burst', 0.16),
  ],
};

/** A currency, or an ability that is now unlocked. */
export default function rewardGetGoodsPop(): Node {
  const icon = sprite('icon', '', { w: 250, h: 250 });
  const name = plainText('name', '', { y: 200, w: 560, h: 66, size: 48, color: look.white });
  const count = plainText('count', '', { y: -206, w: 560, h: 110, size: 84, color: look.gold });
  const confirm = button('button_determine', {
    y: -330,
    w: 300,
    h: 108,
    text: 'ui.labelDetermine',
    sound: '',
  });
  const more = button('button_ad', {
    y: -460,
    w: 400,
    h: 108,
    color: 'yellow',
    text: 'ui.labelTripleReward',
    way: true,
    sound: '',
  });
  const ui = use(CurrencyRewardUI, {
    iconSprite: icon.getComponent(Sprite)!,
    nameLabel: name.getComponent(Label)!,
    countLabel: count.getComponent(Label)!,
    closeButton: confirm.getComponent(Button)!,
    moreButton: more.getComponent(Button)!,
    moreEncourageIconUI: more.getComponentInChildren(EncourageIconUI)!,
  });
  const close = closeButton(() => ui.onClickClose(), { x: 284, y: 452 });
  close.name = 'button_close';
  const made = popFrame(
    'reward_get_goods_pop',
    { title: 'ui.labelGetGoodsTips', look: 'bare', close: false, h: 930 },
    ui,
    node(
      'reward',
      { y: 60 },
      Object.assign(clips(appear), { playOnLoad: true }),
      node(
        'light',
        {},
        sprite('rays', 'ui/rays', { w: 680, h: 680 }, Object.assign(clips(turning), { playOnLoad: true })),
      ),
      burst(),
      node('icon_root', {}, sprite('halo', 'kit/halo', { w: 420, h: 420 }), icon),
      name,
      count,
    ),
    confirm,
    more,
    close,
  );
  made.addComponent(use(GGlobalNode, { rootNode: made }));
  confirm.addComponent(use(GGlobalNode, { rootNode: made }));
  return made;
}
