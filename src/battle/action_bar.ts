import { assets, Prefab } from '../engine/assets';
import { node, use } from '../engine/build';
import { Label, Layout, sprite, Widget } from '../engine/components';
import type { Node } from '../engine/node';
import { look, plainText } from '../ui/kit';
import { BattleIconManager } from './bar/battle_icon_manager';
import { CurrencyUI } from './bar/currency_ui';

const prefab = (name: string): Prefab => assets.getBundle('game')!.loadNow(`prefabs/ui/${name}`, Prefab)!;

/** Where the player buys soldiers and casts skills. */
export function actionBar(): Node {
  const row = { type: 'row', justify: 'center', spacingX: 12 } as const;
  const soldierIconRoot = node('layout', { w: 700, h: 156, y: -62 }, use(Layout, row));
  const skillIconRoot = node(
    'skill_layout',
    { w: 440, h: 124, x: 130, y: 86 },
    use(Layout, { ...row, justify: 'end' }),
  );
  const gold = plainText('gold', '', { x: 34, w: 130, h: 50, size: 38, color: look.white, align: 'left' });
  return node(
    'main_ui',
    { w: 720, h: 300 },
    use(Widget, { bottom: 8 }),
    use(BattleIconManager, {
      soldierIconRoot,
      skillIconRoot,
      soldierIconPrefab: prefab('battle_soldier_icon'),
      skillIconPrefab: prefab('battle_skill_icon'),
    }),
    use(CurrencyUI, { goldLabel: gold.getComponent(Label)! }),
    soldierIconRoot,
    skillIconRoot,
    node(
      'gold_root',
      { x: -250, y: 64, w: 190, h: 64 },
      sprite('coin', 'images/battle/gold', { x: -62, w: 62, h: 62 }),
      gold,
    ),
  );
}
