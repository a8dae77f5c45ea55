/*
 * Builds the air drop dialog, with the points on offer, a button to collect them and a second one
 * for the video. `TechAirDropUI` receives the buttons and the value label, which shows 0 until it
 * is set.
 */
import { sCurrencyConfig } from '../../../data/currency_config';
import { node, use } from '../../../engine/build';
import { playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, closeButton, look, plainText, popFrame, text } from '../../../ui/kit';
import { floating } from '../../home_clips';
import { TechAirDropUI } from '../../tech_air_drop_ui';

export default function airdropBottomPop(): Node {
  const value = plainText('label_value', '0', { x: 26, y: -84, w: 280, h: 66, size: 58, color: look.gold });
  // Shared by both buttons, which differ in `x`. At -130 and 130 with a width of 232, a gap of 28
  // remains between them.
  const place = { y: -216, w: 232, h: 100 } as const;
  const collect = button('button_collect', { ...place, x: -130, text: 'ui.labelReceiveAirdrop' });
  const more = button('button_ad', {
    ...place,
    x: 130,
    color: 'yellow',
    text: 'ui.labelButtonTriple111',
    way: true,
  });
  // Made here and not by the frame, hence `close: false` below, because `TechAirDropUI` needs the
  // button as a field.
  const close = closeButton({ x: 264, y: 276, z: 30, sound: 'buttonClick' });
  // The `floating` clip plays on the `swing` node around the icon, so the rays behind it do not
  // move along.
  return popFrame(
    'airdrop_bottom_pop',
    { title: 'ui.labelAirdropBtName', w: 580, h: 600, close: false },
    use(TechAirDropUI, {
      adConfirmButton: more,
      collectButton: collect,
      closeButton: close,
      cardPointLabel: value,
      encourageIconUI: more.way,
    }),
    sprite('rays', 'ui/rays', { y: 116, w: 320, h: 320 }),
    node('swing', { y: 106 }, playing(floating), sprite('icon', 'icon/airdrop', { w: 190, h: 190 })),
    text('label_tips', 'ui.labelAirdropTips1', { y: -26, w: 460, h: 40, size: 30 }),
    sprite('tech_points', sCurrencyConfig.config.buildingUpgradePoint.smallIcon, {
      x: -130,
      y: -84,
      w: 66,
      h: 66,
    }),
    value,
    close,
    collect,
    more,
  );
}
