import { LocalSoldierPackage } from '../army/local_soldier';
import { LocalModule } from '../framework/local_module';

/** The new-year event is closed; its beast can be fought already. */
export class LocalNian extends LocalModule {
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

  /** The beast has been struck. */
  addDamage(amount: number): void {
    this.damageTotal += amount;
  }

  /** The player's team. */
  getSoldierArray(): number[] {
    return this.localModel.getModule(LocalSoldierPackage).getSoldierIDsEquiped();
  }

  onVictory(): void {}
}
