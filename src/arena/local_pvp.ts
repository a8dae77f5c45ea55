import { LocalSoldierPackage } from '../army/local_soldier';
import type { SoldierAttributes } from '../battle/delay_soldier';
import { LocalModule } from '../framework/local_module';

/** An opponent in the arena: his soldiers, and for each of them what makes him strong. */
export interface PVPPlayerData {
  name: string;
  /** A guardian. */
  head: number;
  id: number[];
  level: number[];
  skin?: number[];
  attr?: (SoldierAttributes | null)[];
}

/** Both teams of a fight in the arena, which opens in a later version. */
export class LocalPVP extends LocalModule {
  enemyName = '';
  enemyHead = 0;
  enemySoldierArray: number[] = [];
  enemySoldierLevelArray: number[] = [];
  enemySkin: number[] = [];
  enemyAttr: (SoldierAttributes | null)[] = [];

  checkReadyBattle(): number {
    return 0;
  }

  readyBattle(
    name: string,
    head: number,
    soldiers: number[],
    levels: number[],
    skins: number[] = [],
    attributes: (SoldierAttributes | null)[] = [],
  ): number {
    this.enemyName = name;
    this.enemyHead = head;
    this.enemySoldierArray = soldiers;
    this.enemySoldierLevelArray = levels;
    this.enemySkin = skins;
    this.enemyAttr = attributes;
    return 0;
  }

  /** The player's team. */
  getSoldierArray(): number[] {
    return this.localModel.getModule(LocalSoldierPackage).getSoldierIDsEquiped();
  }

  onVictory(): void {}
}
