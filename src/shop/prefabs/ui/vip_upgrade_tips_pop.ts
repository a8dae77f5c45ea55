/*
 * Builds the dialog that celebrates a new VIP level, together with the clip that plays in it. The
 * level label stays empty here and goes to the component along with the clip player, so the
 * component can fill in one and control the other.
 */
import { confetti, confettiTracks } from '../../../economy/confetti';
import { burst, burstTracks, hovering, popUp, turning } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import { type Clip, clips, playing, row, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, plainText, popFrame } from '../../../ui/kit';
import { closeDialog } from '../../../ui/ui_controller';
import { VIPUpgradeTipUI } from '../../vip_upgrade_tip_ui';

/**
 * The tracks refer to their targets by node name. Renaming `light`, `badge_root` or `level` in the
 * tree below without changing it here would leave a track without its target.
 */
const appear: Clip = {
  name: 'vip_upgrade_anim',
  duration: 3.4,
  tracks: [
    popUp('light', 0.05, 0.5),
    popUp('badge_root', 0.1, 0.5),
    popUp('level', 0.4, 0.4),
    ...burstTracks('burst', 0.2),
    ...confettiTracks('confetti', 0.3),
  ],
};

export default function vipUpgradeTipsPop(): Node {
  const level = plainText('label_level', '', { size: 110, color: look.gold });
  const anim = clips(appear);
  // The rays and the badge each sit inside a node of their own. The clip moves the outer node
  // while the sprite inside turns or hovers, so the two motions do not work on the same node.
  return popFrame(
    'vip_upgrade_tips_pop',
    { title: 'ui.labelVipLevelName', look: 'bare', close: false, h: 900, shade: 225 },
    use(VIPUpgradeTipUI, { vipLevelLabel: level, anim }),
    node(
      'moving',
      { y: 80 },
      anim,
      node('light', {}, sprite('rays', 'ui/rays', { w: 700, h: 700 }, playing(turning))),
      burst(),
      node(
        'badge_root',
        {},
        sprite('halo', 'kit/halo', { w: 460, h: 460 }),
        sprite('badge', 'images/shop/vip', { w: 280, h: 290 }, playing(hovering)),
      ),
      row(
        'level',
        { y: -226, spacingX: 16, resize: 'container' },
        plainText('caption', 'VIP', { size: 84, color: look.white }),
        level,
      ),
      confetti('confetti'),
    ),
    button('button_determine', { y: -330, w: 300, h: 108, text: 'ui.labelDetermine', onClick: closeDialog }),
  );
}
