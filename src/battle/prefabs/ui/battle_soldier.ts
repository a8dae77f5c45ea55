import { node, use } from '../../../engine/build';
import { figure, progress, sprite } from '../../../engine/components';
import { director } from '../../../engine/director';
import type { Node } from '../../../engine/node';
import { patch } from '../../../ui/kit';
import { SoldierFeel } from '../../feel/soldier_feel';
import { dropGold } from '../../soldier/drop_gold';
import { Soldier } from '../../soldier/soldier';
import { UnitHealthUI } from '../../unit/unit_health_ui';

const barLength = 46;

export default function battleSoldier(): Node {
  const unitSpine = figure('figure');
  const soldier = use(Soldier, { unitSpine });
  const fill = patch('fill', 'images/battle/life', {
    x: -barLength / 2,
    w: barLength,
    h: 6,
    anchor: [0, 0.5],
  });
  const hpProgressBar = progress(
    'health',
    { y: 100, active: false, bar: fill, totalLength: barLength },
    patch('back', 'images/battle/life_back', { w: barLength + 6, h: 12 }),
    fill,
  );
  const health = use(UnitHealthUI, { hpProgressBar, hpBarSprite: fill });
  const body = node('mirrored', {}, unitSpine);
  const shown = node('look', {}, body, hpProgressBar);
  const root = node('battle_soldier', {}, soldier, health, shown);
  health.unitNode = root;
  health.hurtRoot = root;
  if (director.isWatched) {
    const shadow = sprite('shadow', '', { w: 80, h: 30 });
    shown.insertChild(shadow.node, 0);
    shown.addChild(dropGold(soldier));
    root.addComponent(use(SoldierFeel, { fighter: soldier, figure: unitSpine, body, look: shown, shadow }));
  }
  return root;
}
