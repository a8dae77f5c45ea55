/*
 * Builds the node tree of the battle's bottom bar. The rows for soldiers and skills start empty
 * and are handed to BattleIconManager, which fills them with buttons made from the two prefabs.
 * The gold label goes to CurrencyUI in the same way.
 */
import { assets, Prefab } from '../engine/assets';
import { node, use } from '../engine/build';
import { row, sprite, Widget } from '../engine/components';
import type { Node } from '../engine/node';
import { look, plainText } from '../ui/kit';
import { BattleIconManager } from './bar/battle_icon_manager';
import { CurrencyUI } from './bar/currency_ui';

/**
 * The result isn't checked, so the bundle and the prefab must be available when the bar is built.
 */
const prefab = (name: string): Prefab => assets.getBundle('game')!.loadNow(`prefabs/ui/${name}`, Prefab)!;

/** The bar with the buttons for soldiers and skills. */
export function actionBar(): Node {
  const soldiers = row('layout', { w: 700, h: 156, y: -62, justify: 'center', spacingX: 12 });
  const skills = row('skill_layout', { w: 440, h: 124, x: 130, y: 86, justify: 'end', spacingX: 12 });
  // Created before the tree because it is used twice: as CurrencyUI's label and as a child of
  // "gold_root".
  const gold = plainText('gold', '', { x: 34, w: 130, h: 50, size: 38, color: look.white, align: 'left' });
  return node(
    'main_ui',
    { w: 720, h: 300 },
    use(Widget, { bottom: 8 }),
    use(BattleIconManager, {
      soldierIconRoot: soldiers.node,
      skillIconRoot: skills.node,
      soldierIconPrefab: prefab('battle_soldier_icon'),
      skillIconPrefab: prefab('battle_skill_icon'),
    }),
    use(CurrencyUI, { goldLabel: gold }),
    soldiers,
    skills,
    node(
      'gold_root',
      { x: -250, y: 64, w: 190, h: 64 },
      sprite('coin', 'images/battle/gold', { x: -62, w: 62, h: 62 }),
      gold,
    ),
  );
}
