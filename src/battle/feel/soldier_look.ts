/*
 * Builds a soldier's shadow, health bar and gold amount, then gives them to two components on his
 * root node. The visible parts hang under `look`, so they follow his drawn position and size,
 * while the root keeps his position in the battle.
 */
import { use } from '../../engine/build';
import { progress, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { patch } from '../../ui/kit';
import type { Soldier } from '../soldier/soldier';
import { UnitHealthUI } from '../unit/unit_health_ui';
import { dropGold } from './drop_gold';
import { SoldierFeel } from './soldier_feel';

const barLength = 46;

/** Adds the shadow, the health bar and the gold amount to a soldier's figure. */
export function showSoldier(soldier: Soldier, look: Node, body: Node): void {
  const { node: root, unitSpine } = soldier;
  // Starts at -23 with its anchor at the left end, so it is centred when full.
  const hpBarSprite = patch('fill', 'images/battle/life', {
    x: -barLength / 2,
    w: barLength,
    h: 6,
    anchor: [0, 0.5],
  });
  const hpProgressBar = progress(
    'health',
    { y: 100, active: false, bar: hpBarSprite, totalLength: barLength },
    patch('back', 'images/battle/life_back', { w: barLength + 6, h: 12 }),
    hpBarSprite,
  );
  const shadow = sprite('shadow', '', { w: 80, h: 30 });
  // At index 0, the shadow is drawn behind the body.
  look.insertChild(shadow.node, 0);
  look.addChild(hpProgressBar.node);
  look.addChild(dropGold(soldier));
  root.addComponent(use(UnitHealthUI, { hpProgressBar, hpBarSprite, unitNode: root, hurtRoot: root }));
  const bar = hpProgressBar.node;
  root.addComponent(use(SoldierFeel, { fighter: soldier, figure: unitSpine, body, look, shadow, bar }));
}
