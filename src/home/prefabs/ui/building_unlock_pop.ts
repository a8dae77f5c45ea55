/*
 * Builds the dialog for unlocking a building. Its labels and pictures start empty. The same
 * objects go into the frame as children and into `BuildingUnlockUI` as fields, so what the
 * component writes there appears in the dialog.
 */
import { use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, look, patch, plainText, popFrame, sectionTitle } from '../../../ui/kit';
import { BuildingUnlockUI } from '../../building_unlock_ui';

export default function buildingUnlockPop(): Node {
  const name = plainText('label_name', '', { y: 232, w: 460, h: 60, size: 46, color: look.heading });
  const condition = plainText('label_condition', '', { y: 104, w: 460, h: 48, size: 32 });
  const icon = sprite('icon', '', { x: -96, y: -16, w: 116, h: 116 });
  const rewardName = plainText('label_reward', '', { x: 66, y: -16, w: 200, h: 44, size: 32 });
  // The icon and the name of the reward are children of this panel, so hiding `reward.node` hides
  // them too. The panel and the building's picture overlap: around their middles they span y -200
  // to 36 and -212 to 108.
  const reward = patch(
    'reward_root',
    'ui/sheet',
    { y: -82, w: 400, h: 236 },
    sectionTitle('caption', 'ui.labelBuildingUnlockRewardBt', { y: 84, w: 340 }),
    icon,
    rewardName,
  );
  const building = sprite('building', '', { y: -52, w: 300, h: 320 });
  const unlock = button('button_unlock', { y: -262, w: 280, text: 'ui.labelButtonUnlockName' });
  const made = popFrame(
    'building_unlock_pop',
    { title: 'ui.labelBuildUnlockBt', w: 580, h: 720 },
    use(BuildingUnlockUI, {
      nameLabel: name,
      conditionLabel: condition,
      unlockButton: unlock,
      unlockRewardRoot: reward.node,
      unlockRewardSprite: icon,
      unlockRewardLabel: rewardName,
      buildingSprite: building,
    }),
    name,
    sectionTitle('caption_condition', 'ui.labelBuildingUnlockConditionBt', { y: 160 }),
    condition,
    reward,
    building,
    unlock,
  );
  // The dialog is registered for the guide together with its button, so it appears twice in the
  // call: as the page and as a part.
  return nameForGuide(made, made, unlock);
}
