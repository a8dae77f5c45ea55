import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import { enumTeam } from '../battle_type';
import { sLocalBattleEvent } from '../local_battle_event';
import type { Fighter } from '../unit/fighter';
import { eUnitHurtType } from '../unit/unit_event';
import { BattleBullet } from './battle_bullet';

/** Stays where it is, and strikes whoever is nearest when its time has come. */
export class BattleBulletPoint extends BattleBullet {
  /** Battle seconds until it strikes. */
  bombTime = 0.3;
  private passTime = 0;

  override onEnable(): void {
    super.onEnable();
    this.passTime = 0;
    sGGame.on(sLocalBattleEvent.battleUpdate, this.battleUpdate, this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private battleUpdate(dt: number): void {
    this.passTime += dt;
    if (this.passTime < this.bombTime) return;
    this.tellStrike(this.node);
    this.findNearest()?.onHurt(null, this.damage, eUnitHurtType.normal);
    sGNode.destoryNode(this.node);
  }

  /** At any height: whom it was meant for may have walked a little. */
  private findNearest(): Fighter | null {
    const { playerSoldierDic, enemySoldierDic } = this.battleManager;
    let nearest: Fighter | null = null;
    let least = Infinity;
    for (const fighter of (this.teamID === enumTeam.player ? enemySoldierDic : playerSoldierDic).values()) {
      const distance = Math.abs(fighter.node.x - this.node.x);
      if (distance >= least) continue;
      nearest = fighter;
      least = distance;
    }
    return nearest;
  }
}
