/*
 * Builds the popup that announces a new age: icon and name on top, a grid of cards below, and one
 * button to confirm. Icon, name and cards have no content here; they are handed to
 * `AgeUpgradeTipUI` together with the prefab for a card.
 */
import { use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, look, plainText, popFrame, sectionTitle, text } from '../../../ui/kit';
import { ageCardGrid, ageCardIcon } from '../../age_card_grid';
import { AgeUpgradeTipUI } from '../../age_upgrade_tip_ui';

export default function ageAdvancedTipsPop(): Node {
  const icon = sprite('icon', '', { y: 190, w: 190, h: 190 });
  const name = plainText('label_name', '', { y: 62, w: 400, h: 60, size: 48, color: look.heading });
  const cards = ageCardGrid({ y: -118 });
  const confirm = button('button_determine', {
    y: -286,
    w: 280,
    text: 'ui.labelButtonDetermineName',
  });
  // The parts are created before the frame because each is needed twice: as a field of
  // `AgeUpgradeTipUI` and as a child in the layout. `close: false` leaves the confirm button as
  // the only button built here.
  const made = popFrame(
    'age_advanced_tips_pop',
    { w: 640, h: 780, close: false },
    use(AgeUpgradeTipUI, {
      confirmButton: confirm,
      iconSprite: icon,
      nameLabel: name,
      cardRoot: cards,
      cardPrefab: ageCardIcon,
    }),
    sprite('rays', 'ui/rays', { y: 190, w: 380, h: 380 }),
    text('label_title', 'ui.labelAgeAdvancedTipsBt', {
      y: 318,
      w: 540,
      h: 52,
      size: 40,
      color: look.heading,
    }),
    icon,
    name,
    sectionTitle('caption', 'ui.labelAgeAdvancedTipsBt2', { y: -4 }),
    cards,
    confirm,
  );
  return nameForGuide(made, made);
}
