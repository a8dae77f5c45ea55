/*
 * Builds the popup about the current age, with its progress, its buildings and a button to the
 * guardians. The lower part exists in two variants that occupy the same area: the cards with the
 * advance button, and the portraits for the last age. Both are in the tree from the start, and
 * `AgeUpgradeUI` receives them as two lists of nodes.
 */
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import {
  badge,
  button,
  iconButton,
  look,
  plainText,
  popFrame,
  progressBar,
  sectionTitle,
  text,
} from '../../../ui/kit';
import { ageBuildingGrid } from '../../age_building_grid';
import { ageCardGrid, ageCardIcon } from '../../age_card_grid';
import { AgeUpgradeUI } from '../../age_upgrade_ui';
import { HomeManButtonUI } from '../../home_man_button_ui';

/** The soldiers whose portraits are shown in the last age. */
const settlers = [42, 46, 44, 47, 43];

export default function ageInfoBottom(): Node {
  const icon = sprite('icon', '', { x: -226, y: 408, w: 128, h: 128 });
  const name = plainText('label_name', '', { x: -14, y: 434, w: 250, h: 56, size: 46, color: look.heading });
  // Has no position of its own, because it is passed to the progress bar as content.
  const progress = plainText('label_progress', '', { w: 200, h: 34, size: 27, color: look.white });
  const bar = progressBar('progressBar', { x: -14, y: 380, w: 270, h: 40 }, progress);
  const guardian = iconButton(
    'button_guardian',
    'icon/guardian',
    { x: 214, y: 412, w: 104, h: 104, text: 'ui.labelGuardianButtonName' },
    badge('reddot', { x: 44, y: 44 }),
  );
  // Added after the button is made, since the component needs that button as its field.
  guardian.node.addComponent(use(HomeManButtonUI, { button: guardian }));

  const buildings = ageBuildingGrid({ y: 76 });
  const cards = ageCardGrid({ y: -296 });
  const advance = button('button_advanced', {
    y: -440,
    w: 320,
    h: 108,
    color: 'yellow',
    text: 'ui.labelAgeButtonAdvancedName',
  });
  // The same array serves as `notFullLevelNodes` and as children of the frame, so a node added
  // here gets into both.
  const next = [sectionTitle('caption_cards', 'ui.labelAgeBt2', { y: -184 }), cards, advance.node];
  // The portraits are centred around x = 0: five of them stand at -212, -106, 0, 106 and 212. At a
  // width of 152 and a distance of 106, neighbours overlap by 46.
  const last = node(
    'last',
    { y: -290 },
    sprite('rays', 'ui/rays', { w: 480, h: 480, y: 20, opacity: 130 }),
    settlers.map((soldier, i) =>
      sprite(`settler${i}`, `images/big_icon/hero_icon/hero_icon${soldier}`, {
        x: (i - (settlers.length - 1) / 2) * 106,
        y: 30,
        w: 152,
        h: 152,
      }),
    ),
    text('label_last', 'ui.labelLastAge', { y: -110, w: 560, size: 40, color: look.good }),
  );

  const made = popFrame(
    'age_info_bottom',
    { title: 'ui.myAgeBtName', w: 660, h: 1060 },
    use(AgeUpgradeUI, {
      nameLabel: name,
      iconSprite: icon,
      fullLevelNodes: [last],
      notFullLevelNodes: next,
      buildingRoot: buildings,
      upgradeAgeButton: advance,
      cardRoot: cards,
      cardPrefab: ageCardIcon,
      progressBar: bar,
      progressLabel: progress,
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
  return nameForGuide(made, advance);
}
