import { Component } from '../../engine/component';
import { HitPoints } from './hit_points';
import { withEntry } from './in_order';

interface UnitShield {
  buffID: number;
  /** Damage that it can still absorb. */
  shield: number;
}

/** The shields of a unit. Each belongs to a buff, which ends when the shield breaks. */
export class UnitShieldPackage extends Component {
  /** By buff id, in ascending order. */
  unitShieldDic = new Map<number, UnitShield>();
  /** Called with the buff of a broken shield. */
  removeBuff: ((buffID: number) => void) | null = null;

  addShield(buffID: number, amount: number): true | undefined {
    if (this.getComponent(HitPoints)?.isDead() ?? true) return undefined;
    const shield = this.unitShieldDic.get(buffID);
    if (shield) shield.shield = amount;
    else this.unitShieldDic = withEntry(this.unitShieldDic, buffID, { buffID, shield: amount });
    return true;
  }

  removeShield(buffID: number): void {
    this.unitShieldDic.delete(buffID);
  }

  /** Returns the damage that no shield has absorbed. A shield with 0 left breaks at the next hit. */
  subDamageByShield(damage: number): number {
    if (!this.unitShieldDic.size) return damage;
    let left = damage;
    for (const each of this.unitShieldDic.values()) {
      if (each.shield >= left) {
        each.shield -= left;
        return 0;
      }
      left -= each.shield;
      each.shield = 0;
      this.removeShield(each.buffID);
      this.removeBuff?.(each.buffID);
    }
    return left;
  }
}
