/*
 * Lays out the dialog for one piece of arena equipment: its icon, name and level, the attributes
 * now and at the next level, and the upgrade controls or a text in their place. The labels start
 * empty, and ArenaEquipInfoUI receives them together with the nodes it needs.
 */
import { sCurrencyConfig } from '../../../data/currency_config';
import { node, use } from '../../../engine/build';
import { row, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { ArenaEquipInfoUI } from '../../heroes/arena_equip_info_ui';

export default function arenaEquipmentBottom(): Node {
  const name = plainText('label_name', '', {
    x: 72,
    y: 224,
    w: 330,
    h: 56,
    size: 44,
    color: look.heading,
    align: 'left',
  });
  const icon = sprite('icon', '', { w: 116, h: 116 });
  const level = plainText('label_level', '', { y: 1, size: 28, color: look.white });
  // The level is a child of the star, so hiding or moving the star takes the number along.
  const star = sprite('level', 'images/cards/star', { x: 54, y: -52, w: 64, h: 64 }, level);
  const line = { w: 230, h: 40, size: 29, color: look.white } as const;
  const heading = { ...line, y: 34, color: look.gold } as const;
  const current = plainText('label_current', '', { ...line, y: -22 });
  const next = plainText('label_next', '', { ...line, y: -22 });
  // Two columns of 250 with a gap of 18 take 518 units, which fits the row's 560.
  const column = { w: 250, h: 110 };
  const currentColumn = node('current', column, text('heading', 'ui.labelAttributeBt1', heading), current);
  // The view gets this whole column as `nextLevelAttrTitleNode`, so switching that node affects
  // the value as well as the heading.
  const nextColumn = node('next', column, text('heading', 'ui.labelAttributeBt2', heading), next);
  // On a plate 230 wide the label reaches from -45 to 85. The fragment icon ends at exactly -45,
  // so a wider label would run into it.
  const cost = { x: 20, w: 130, h: 40, size: 32 } as const;
  const points = plainText('label_points', '', { ...cost, outline: look.outline });
  const fragment = plainText('label_fragment', '', { ...cost, outline: look.outline });
  const upgrade = button('button_upgrade', {
    y: -112,
    w: 320,
    h: 104,
    text: 'ui.labelButtonEquipmentUpgradeName',
    sound: '',
  });
  // Children are placed relative to this node: the button at -112 ends up at -252 in the dialog.
  const controls = node(
    'upgrade',
    { y: -140 },
    patch(
      'fragment',
      'ui/plate',
      { x: -134, w: 230, h: 62 },
      sprite('icon', 'ui/fragment', { x: -74, w: 58, h: 58 }),
      fragment,
    ),
    patch(
      'points',
      'ui/plate',
      { x: 134, w: 230, h: 62 },
      sprite('icon', sCurrencyConfig.config.buildingUpgradePoint.smallIcon, { x: -78, w: 52, h: 52 }),
      points,
    ),
    upgrade,
  );
  // Covers the same area as the upgrade controls, roughly -135 to -245, so the two are readable
  // only if one of them is hidden.
  const source = text('source', 'ui.arenaEquipmentSource', {
    y: -190,
    w: 500,
    h: 110,
    size: 32,
    lineHeight: 46,
    color: look.softInk,
  });
  return popFrame(
    'arena_equipment_bottom',
    { title: 'ui.labelArenaEquipmentBt', w: 620, h: 700 },
    use(ArenaEquipInfoUI, {
      nameLabel: name,
      iconSprite: icon,
      levelNode: star.node,
      levelLabel: level,
      currentLevelAttrLabel: current,
      nextLevelAttrLabel: next,
      nextLevelAttrTitleNode: nextColumn,
      upgradeNode: controls,
      sourceNode: source.node,
      buildingUpgradePointLabel: points,
      fragmentLabel: fragment,
      upgradeButton: upgrade,
    }),
    patch('frame', 'ui/quality4', { x: -188, y: 208, w: 150, h: 150 }, icon, star),
    name,
    patch(
      'values',
      'ui/board',
      { y: 24, w: 560, h: 150 },
      row('columns', { w: 560, h: 110, justify: 'center', spacingX: 18 }, currentColumn, nextColumn),
    ),
    controls,
    source,
  );
}
