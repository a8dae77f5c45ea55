import { node, use } from '../../../engine/build';
import { Button, grid, Label, ProgressBar, Sprite, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { GGlobalNode } from '../../../ui/g_global_node';
import {
  badge,
  button,
  iconButton,
  look,
  patch,
  plainText,
  popFrame,
  progressBar,
  sectionTitle,
  text,
} from '../../../ui/kit';
import { ageCardGrid, ageCardIcon } from '../../age_card_grid';
import { AgeUpgradeUI } from '../../age_upgrade_ui';
import { buildingTypes } from '../../building_type';
import { HomeManButtonUI } from '../../home_man_button_ui';

export default function ageInfoBottom(): Node {
  const icon = sprite('icon', '', { x: -226, y: 408, w: 128, h: 128 });
  const name = plainText('label_name', '', { x: -14, y: 434, w: 250, h: 56, size: 46, color: 0xa85a1c });
  const progress = plainText('label_progress', '', { w: 200, h: 34, size: 27, color: look.white });
  const bar = progressBar('progressBar', { x: -14, y: 380, w: 270, h: 40 }, progress);
  const guardian = iconButton(
    'button_guardian',
    'icon/guardian',
    { x: 214, y: 412, w: 104, h: 104, text: 'ui.labelGuardianButtonName' },
    badge('reddot', { x: 44, y: 44 }),
  );
  guardian.addComponent(use(HomeManButtonUI, { button: guardian.getComponent(Button)! }));

  const buildings = grid(
    'building_root',
    { y: 76, columns: 3, spacingX: 10, spacingY: 8, resize: 'container' },
    buildingTypes.map(buildingRow),
  );
  const cards = ageCardGrid({ y: -296 });
  const advance = button('button_advanced', {
    y: -440,
    w: 320,
    h: 108,
    color: 'yellow',
    text: 'ui.labelAgeButtonAdvancedName',
    sound: '',
  });
  const next = [sectionTitle('caption_cards', 'ui.labelAgeBt2', { y: -184 }), cards, advance];
  const last = text('label_last', 'ui.labelLastAge', { y: -290, w: 500, size: 34, color: look.good });

  const made = popFrame(
    'age_info_bottom',
    { title: 'ui.myAgeBtName', w: 660, h: 1060 },
    use(AgeUpgradeUI, {
      nameLabel: name.getComponent(Label)!,
      iconSprite: icon.getComponent(Sprite)!,
      fullLevelNodes: [last],
      notFullLevelNodes: next,
      buildingRoot: buildings,
      upgradeAgeButton: advance.getComponent(Button)!,
      cardRoot: cards,
      cardPrefab: ageCardIcon,
      progressBar: bar.getComponent(ProgressBar)!,
      progressLabel: progress.getComponent(Label)!,
    }),
    icon,
    name,
    bar,
    guardian,
    sectionTitle('caption_buildings', 'ui.labelAgeBt1', { y: 314 }),
    buildings,
    next,
    last,
  );
  advance.addComponent(use(GGlobalNode, { rootNode: made }));
  return made;
}

function buildingRow(type: number): Node {
  const w = 186;
  return patch(
    `building${type}`,
    'ui/sheet',
    { w, h: 122 },
    sprite('icon', '', { x: -52, y: 30, w: 68, h: 73 }),
    text('caption', `ui.labelAgeBuildingName${type}`, {
      x: 34,
      y: 26,
      w: 96,
      h: 34,
      size: 27,
      color: 0xa85a1c,
    }),
    node('layout', { y: -20 }, plainText('Label_attribute1', '', { w: w - 18, h: 30, size: 23 })),
    progressBar('progressBar', { y: -44, w: w - 28, h: 18 }),
  );
}
