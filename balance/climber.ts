import type { enumBattleType } from '../src/battle/battle_type';
import type { LocalPata } from '../src/towers/pata/local_pata';
import type { LocalXbjq } from '../src/towers/xbjq/local_xbjq';

/** Maximum number of battles per day in each tower, and of defeats. */
const [floorsOfDay, patience] = [15, 3];

/**
 * Climbs one of the towers. After a day with `patience` defeats, or at the top, it starts again from the first floor, because
 * all floors pay again.
 */
export abstract class Climber {
  protected abstract readonly tower: LocalPata | LocalXbjq;
  abstract readonly mode: enumBattleType;
  abstract readonly best: number;
  private day = 0;
  private tries = 0;
  private defeats = 0;

  protected abstract reset(): void;
  protected abstract takeGift(): void;
  prepare(): void {}

  canClimb(day: number): boolean {
    if (!this.tower.isSystemIsOpened()) return false;
    if (day > this.day) {
      if (this.defeats >= patience || this.tower.isFinished()) this.reset();
      this.tries = this.defeats = 0;
      this.day = day;
    }
    return this.tries < floorsOfDay && this.defeats < patience && !this.tower.isFinished();
  }

  onFought(isWon: boolean): void {
    this.tries++;
    if (!isWon) {
      this.defeats++;
      return;
    }
    this.takeGift();
    this.tower.collectReward();
  }
}
