import { node, use } from '../engine/build';
import { playing, sprite, Widget } from '../engine/components';
import type { Node } from '../engine/node';
import { look, plainText, touchable } from '../ui/kit';
import { floating } from './home_clips';
import { TechAirDropButtonRoot } from './tech_air_drop_button_root';

/** The button of the air drop. `top` and `right` are its distances to the edges of the page. */
export function airDropButton(top: number, right = 84, size = 116): Node {
  const time = plainText('label_time', '', { y: 2 - size / 2, size: 26, color: look.white });
  const made = touchable(
    'button_airdrop',
    { w: size, h: size + 14 },
    node('swing', {}, playing(floating), sprite('icon', 'icon/airdrop', { w: size, h: size })),
    time,
  );
  return node(
    'airdrop_root',
    { w: size, h: size + 14 },
    use(Widget, { top, right }),
    use(TechAirDropButtonRoot, { button: made, remainTime: time }),
    made,
  );
}
