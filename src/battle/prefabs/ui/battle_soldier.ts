import { node, use } from '../../../engine/build';
import { ProgressBar, Sprite, sprite } from '../../../engine/components';
import { Figure } from '../../../engine/figure/figure';
import type { Node } from '../../../engine/node';
import { Soldier } from '../../soldier/soldier';
import { UnitHealthUI } from '../../unit/unit_health_ui';

export default function battleSoldier(): Node {
  const unitSpine = use(Figure);
  const fill = sprite('fill', 'images/battle/bar_fill', { x: -27, w: 54, h: 7, anchor: [0, 0.5] });
  const hpBarSprite = fill.getComponent(Sprite)!;
  const hpProgressBar = use(ProgressBar, { bar: hpBarSprite, totalLength: 54 });
  const health = use(UnitHealthUI, { hpProgressBar, hpBarSprite });
  const root = node(
    'battle_soldier',
    {},
    use(Soldier, { unitSpine }),
    health,
    node('mirrored', {}, node('figure', {}, unitSpine)),
    node(
      'health',
      { y: 100, active: false },
      hpProgressBar,
      sprite('back', 'images/battle/bar_back', { w: 60, h: 13 }),
      fill,
    ),
  );
  health.unitNode = root;
  health.hurtRoot = root;
  return root;
}
