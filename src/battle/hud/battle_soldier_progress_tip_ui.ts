/*
 * Gives a soldier's icon its look: a background chosen by team and the soldier's own picture.
 * `BattleHud` calls `init` once on creation and then moves the node itself.
 */
import { Component } from '../../engine/component';
import type { Sprite } from '../../engine/components/sprite';
import { sGNode } from '../../ui/g_node';
import { enumTeam } from '../battle_type';
import type { Soldier } from '../soldier/soldier';

/** The icon of one soldier above the progress line. */
export class BattleSoldierProgressTipUI extends Component {
  soldierIconSprite!: Sprite;
  bgNode!: Sprite;

  init({ icon, unit }: Soldier): void {
    const isPlayer = unit.teamID === enumTeam.player;
    this.bgNode.frame = `images/battle/tip_${isPlayer ? 'player' : 'enemy'}`;
    sGNode.setSprite(this.soldierIconSprite, icon, this);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}
