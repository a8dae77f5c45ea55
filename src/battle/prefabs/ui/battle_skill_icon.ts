import { use } from '../../../engine/build';
import { progress, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { look, plainText, touchable } from '../../../ui/kit';
import { BattleSkillPanelIcon } from '../../bar/battle_skill_panel_icon';

export default function battleSkillIcon(): Node {
  const icon = sprite('icon', '', { y: 2, w: 84, h: 84 });
  const starLabel = plainText('star', '', { x: 42, y: -42, w: 40, h: 32, size: 28, color: look.white });
  // Light that closes around the button, clockwise from the top.
  const ring = sprite('ring', 'images/battle/skill_ready', {
    w: 164,
    h: 164,
    scale: [-1, 1],
    fillType: 'radial',
    fillStart: 0.25,
  });
  const cooldownProgressBar = progress('cooldown', { mode: 'filled', bar: ring }, ring);
  const root = touchable(
    'battle_skill_icon',
    { w: 120, h: 124, sound: '' },
    cooldownProgressBar,
    sprite('frame', 'images/battle/skill', { w: 120, h: 124 }),
    icon,
    starLabel,
  );
  root.node.addComponent(
    use(BattleSkillPanelIcon, { icon, cooldownProgressBar, starLabel, clickButton: root }),
  );
  return nameForGuide(root, root);
}
