import { LocalSoldierPackage } from '../army/local_soldier';
import { NianOwner } from '../battle/owners';

/** The new-year event is closed; its beast can be fought already. */
export class LocalNian extends NianOwner {
  /** What the beast has taken in this battle. */
  damageTotal = 0;

  isSystemOpened(): boolean {
    return false;
  }

  /** 0, or 1 when no try is left today. */
  checkReadyBattle(): number {
    return 0;
  }

  readyBattle(): number {
    this.damageTotal = 0;
    return 0;
  }

  addDamage(amount: number): void {
    this.damageTotal += amount;
  }

  /** The player's team. */
  getSoldierArray(): number[] {
    return this.localModel.getModule(LocalSoldierPackage).getSoldierIDsEquiped();
  }

  onVictory(): void {}
}
