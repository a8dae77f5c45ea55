/*
 * Builds the pop-up for a new age and hands its parts to NewWorldMapTipUI. Picture, name and title
 * start empty, because that component fills them in when it is enabled.
 */
import { turning } from '../../../economy/reward_motion';
import { use } from '../../../engine/build';
import { playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, plainText, popFrame } from '../../../ui/kit';
import { NewWorldMapTipUI } from '../../new_world_map_tip_ui';

export default function ageMapTipsPop(): Node {
  const icon = sprite('icon', '', { y: 86, w: 220, h: 220 });
  const name = plainText('label_name', '', { y: -72, w: 400, h: 70, size: 56, color: look.gold });
  const title = plainText('label_title', '', { y: -136, w: 500, h: 46, size: 36, color: look.heading });
  const close = button('button_determine', { y: -238, w: 280, text: 'ui.labelButtonDetermineName' });
  // Rays and icon share the centre at y 86. The rays are 420 wide and the icon 220, so they show
  // all around it.
  return popFrame(
    'age_map_tips_pop',
    { w: 580, h: 620, close: false },
    use(NewWorldMapTipUI, { iconSprite: icon, nameLabel: name, titleLabel: title, closeButton: close }),
    sprite('rays', 'ui/rays', { y: 86, w: 420, h: 420 }, playing(turning)),
    icon,
    name,
    title,
    close,
  );
}
