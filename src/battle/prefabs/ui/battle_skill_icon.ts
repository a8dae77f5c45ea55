import { use } from '../../../engine/build';
import { progress, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { look, plainText, touchable } from '../../../ui/kit';
import { BattleSkillPanelIcon } from '../../bar/battle_skill_panel_icon';

export default function battleSkillIcon(): Node {
  const icon = sprite('icon', '', { y: 2, w: 76, h: 76 });
  const star = plainText('star', '', { x: 40, y: -42, w: 40, h: 30, size: 24, color: look.white });
  const fill = sprite('fill', 'ui/white', { x: -40, w: 80, h: 8, anchor: [0, 0.5], color: 0xfff0a0 });
  const cooldownProgressBar = progress('cooldown', { y: -58, bar: fill, totalLength: 80 }, fill);
  const root = touchable(
    'battle_skill_icon',
    { w: 120, h: 124, sound: '' },
    sprite('frame', 'images/battle/skill', { w: 120, h: 124 }),
    icon,
    cooldownProgressBar,
    star,
  );
  root.node.addComponent(
    use(BattleSkillPanelIcon, {
      icon,
      cooldownProgressBar,
      starLabel: star,
      clickButton: root,
    }),
  );
  return nameForGuide(root, root);
}
