/*
 * Builds the dialog of the guardians, with three totals at the top and a scrolling list below. The
 * table `attributes` drives the totals: each row gives a panel and a label, and `HomeManUI`
 * receives the labels keyed by attribute.
 */
import { sCurrencyConfig } from '../../../data/currency_config';
import { use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { list, look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { HomeManUI } from '../../home_man_ui';
import guardianBottomCell from './guardian_bottom_cell';

/** The bonuses of guardians: attribute, caption and icon. */
const attributes = [
  [
    'techPointExtRewardPercent',
    'ui.labelGuardianTips2',
    sCurrencyConfig.config.buildingUpgradePoint.smallIcon,
  ],
  ['allSoldierMaxHPPercent', 'ui.labelGuardianTips3', 'icon/heart'],
  ['allSoldierAttackPercent', 'ui.labelGuardianTips4', 'icon/sword'],
] as const;

export default function guardianBottom(): Node {
  // The list gets the function that builds a cell, not a finished node, so it can make cells
  // itself.
  const cells = list('scrollview', { y: -76, w: 592, h: 790, cell: guardianBottomCell });
  // The middle panel is at x 0: indexes 0, 1 and 2 give -196, 0 and 196. With a width of 188, the
  // gaps are 8. A fourth row in the table would need another formula.
  const totals = attributes.map(([attribute, caption, icon], i) => {
    const label = plainText('label', '+0%', { x: 22, y: 14, w: 110, h: 36, size: 32, color: look.good });
    return {
      attribute,
      label,
      node: patch(
        `total${i + 1}`,
        'ui/well',
        { x: (i - 1) * 196, y: 386, w: 188, h: 96 },
        sprite('icon', icon, { x: -60, y: 14, w: 46, h: 46 }),
        label,
        text('caption', caption, { y: -26, w: 178, h: 30, size: 22, color: look.softInk }),
      ),
    };
  });
  // Turns the rows into an object such as `{ allSoldierAttackPercent: label }`. The names in the
  // table are therefore keys that the component sees.
  const made = popFrame(
    'guardian_bottom',
    { title: 'ui.labelGuardianButtonName', w: 660, h: 1020 },
    use(HomeManUI, {
      attributeAddLabel: Object.fromEntries(totals.map(({ attribute, label }) => [attribute, label])),
      fastScrollView: cells,
    }),
    totals.map((total) => total.node),
    cells,
  );
  return nameForGuide(made, cells);
}
