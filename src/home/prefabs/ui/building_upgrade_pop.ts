/*
 * Builds the dialog for upgrading a building: the current level on the left, the next one on the
 * right and the action at the bottom. `levelSheet` makes both sides and returns their labels,
 * which are handed to `BuildingUpgradeUI` with the buttons. The component gets each part by
 * reference, so nothing has to be looked up by node name here.
 */
import { sCurrencyConfig } from '../../../data/currency_config';
import { currencyCounters } from '../../../economy/currency_counters';
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, fitRow, look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { BuildingUpgradeUI } from '../../building_upgrade_ui';

/**
 * Read once, when this module is first imported, so the currency config must be filled by then.
 */
const techPoints = sCurrencyConfig.config.buildingUpgradePoint.smallIcon;

export default function buildingUpgradePop(): Node {
  const name = plainText('label_name', '', { y: 258, w: 420, h: 60, size: 46, color: look.heading });
  const level = plainText('label_level', '', { size: 34, color: look.good });
  const points = currencyCounters('currencies', ['buildingUpgradePoint'], { y: 144 });
  // The two sheets are 262 wide and stand at x -144 and 144. They span -275 to -13 and 13 to 275,
  // which leaves a gap of 26 in the middle for the arrow, drawn over both edges.
  const now = levelSheet('current', 'ui.labelAttributeBt1', 'ui/sheet', { x: -144 });
  const next = levelSheet('next', 'ui.labelAttributeBt2', 'ui/sheet_done', { x: 144 });
  const arrow = sprite('arrow', 'ui/arrow', { y: -56, w: 46, h: 56 });
  // `price` gives the button an icon for the cost. The label beside it comes back as
  // `upgrade.price` and is passed on as `upgradePointLabel`.
  const upgrade = button('button_upgrade', {
    y: -272,
    w: 380,
    h: 100,
    text: 'ui.labelButtonBuildUpgradeName',
    price: techPoints,
    sound: '',
  });
  // Starts inactive because it takes the same place as the upgrade button, at y -272. The text for
  // the full level is there too, and the component gets all three.
  const upgradeAge = button('button_upgrade_age', {
    y: -272,
    w: 300,
    text: 'ui.labelButtonBuildUpgradeAgeName',
    color: 'yellow',
    active: false,
  });
  const full = text('label_full', 'ui.labelLvMaxTips', { y: -272, size: 38, color: look.good });
  const made = popFrame(
    'building_upgrade_pop',
    { title: 'ui.labelBuildingUpgradeBt', w: 640, h: 760 },
    use(BuildingUpgradeUI, {
      nameLabel: name,
      levelLabel: level,
      currentLevelNode: now.sheet.node,
      nextLevelNodeArray: [next.sheet.node, arrow.node],
      currentTechPointLabel: now.points,
      currentTechPointIntervalLabel: now.interval,
      currentSpecialEffectLabel: now.effect,
      nextTechPointLabel: next.points,
      nextTechPointIntervalLabel: next.interval,
      nextSpecialEffectLabel: next.effect,
      upgradeButton: upgrade,
      upgradePointLabel: upgrade.price,
      fullLevelNode: full.node,
      upgradeAgeButton: upgradeAge,
    }),
    name,
    fitRow(
      'level',
      { y: 204, room: 420 },
      text('caption_level', 'ui.labelBuildingLevelName', { size: 30 }),
      level,
    ),
    points,
    now.sheet,
    next.sheet,
    arrow,
    upgrade,
    upgradeAge,
    full,
  );
  return nameForGuide(made, upgrade);
}

/** The production and the bonus of a building at one level. */
function levelSheet(name: string, title: string, picture: string, place: { x: number }) {
  // Texts are 30 narrower than the sheet, so 232 wide, with a margin of 15 on both sides. A change
  // of this width also needs new x positions in the caller.
  const w = 262;
  const line = { w: w - 30, h: 36, size: 27 } as const;
  const caption = { w: w - 30, h: 30, size: 23, color: look.softInk } as const;
  const points = plainText('label_points', '', { ...line, y: 26 });
  const interval = plainText('label_interval', '', { ...line, y: -40 });
  const effect = plainText('label_effect', '', { y: -98, w: w - 30, h: 66, size: 25, color: look.good });
  const sheet = patch(
    name,
    picture,
    { ...place, y: -56, w, h: 290 },
    node('head', { y: 108 }, text('title', title, { w: w - 30, h: 40, size: 31, color: look.heading })),
    text('caption_points', 'ui.labelBuildingProduceName1', { ...caption, y: 60 }),
    points,
    text('caption_interval', 'ui.labelBuildingProduceName2', { ...caption, y: -8 }),
    interval,
    effect,
  );
  // The sheet goes into the frame, while the three labels are returned separately for the
  // component's fields.
  return { sheet, points, interval, effect };
}
