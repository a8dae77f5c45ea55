/*
 * Counts battle time from the moment it is enabled, then damages its target once and removes its
 * own node. A target that died in the meantime is left alone, but the strike is still reported if
 * no unit shot the bullet.
 */
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import { sLocalBattleEvent } from '../local_battle_event';
import { eUnitHurtType } from '../unit/unit_event';
import { BattleBullet } from './battle_bullet';

/** Doesn't move, and hits its target after `bombTime`. */
export class BattleBulletPoint extends BattleBullet {
  /** Battle seconds until it hits. */
  bombTime = 0.3;
  private passTime = 0;

  override onEnable(): void {
    super.onEnable();
    // Starts the wait again if the component is enabled a second time.
    this.passTime = 0;
    sGGame.on(sLocalBattleEvent.battleUpdate, this.battleUpdate, this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private battleUpdate(dt: number): void {
    this.passTime += dt;
    if (this.passTime < this.bombTime) return;
    this.emitSkillStrike(this.node);
    const { target } = this;
    if (target && !target.isDead()) target.onHurt(null, this.damage, eUnitHurtType.normal);
    sGNode.destoryNode(this.node);
  }
}
