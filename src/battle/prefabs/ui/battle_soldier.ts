import { node, use } from '../../../engine/build';
import { ProgressBar } from '../../../engine/components';
import { director } from '../../../engine/director';
import { Figure } from '../../../engine/figure/figure';
import type { Node } from '../../../engine/node';
import { patch } from '../../../ui/kit';
import { SoldierFeel } from '../../feel/soldier_feel';
import { dropGold } from '../../soldier/drop_gold';
import { Soldier } from '../../soldier/soldier';
import { UnitHealthUI } from '../../unit/unit_health_ui';

const barLength = 46;

export default function battleSoldier(): Node {
  const figure = use(Figure);
  const soldier = use(Soldier, { unitSpine: figure });
  const fill = patch('fill', 'images/battle/life', {
    x: -barLength / 2,
    w: barLength,
    h: 6,
    anchor: [0, 0.5],
  });
  const hpProgressBar = use(ProgressBar, { bar: fill, totalLength: barLength });
  const health = use(UnitHealthUI, { hpProgressBar, hpBarSprite: fill });
  const body = node('mirrored', {}, node('figure', {}, figure));
  const root = node(
    'battle_soldier',
    {},
    soldier,
    health,
    director.isWatched && use(SoldierFeel, { fighter: soldier, figure, body }),
    body,
    node(
      'health',
      { y: 100, active: false },
      hpProgressBar,
      patch('back', 'images/battle/life_back', { w: barLength + 6, h: 12 }),
      fill,
    ),
    director.isWatched && dropGold(soldier),
  );
  health.unitNode = root;
  health.hurtRoot = root;
  return root;
}
