import { Component } from '../../engine/component';
import { HitPoints } from './hit_points';
import { withEntry } from './in_order';

interface UnitShield {
  buffID: number;
  /** What it can still absorb. */
  shield: number;
}

/** The shields of a unit. Each belongs to the buff that made it, and the buff ends when it breaks. */
export class UnitShieldPackage extends Component {
  /** By buff, in ascending order. */
  unitShieldDic = new Map<number, UnitShield>();
  /** Ends the buff of a broken shield. */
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

  /** Answers what no shield has absorbed. A shield worn down to 0 breaks at the next blow. */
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
