import { XbjqOwner } from '../battle/owners';
import { LocalStage } from '../campaign/local_stage';
import { type FloorRow, sXbjqStageConfig } from '../data/pata_config';
import { sXbjqConstConfig } from '../data/pata_spawner_config';

/** The tower of a single hero. It opens in a later version: so far every climb begins on the first floor. */
export class LocalXbjq extends XbjqOwner {
  private floorID = 1;

  get currentBattleXbjqEntry(): FloorRow {
    return sXbjqStageConfig.getEntry(this.floorID)!;
  }

  getCurrentBattleXbjqID(): number {
    return this.floorID;
  }

  isSystemIsOpened(): boolean {
    return this.localModel.getModule(LocalStage).isSystemIsOpened(sXbjqConstConfig.config.unlockStage);
  }

  /** Places of the floor's enemies in its pool. */
  getSpawnIndexArray(): number[] {
    return [0];
  }

  getSpawnSeed(): number {
    return this.floorID;
  }

  checkReadyBattle(): number {
    return 0;
  }

  readyBattle(): number {
    return 0;
  }

  onVictory(): void {}

  gotoNext(floorID: number): void {
    this.floorID = sXbjqStageConfig.getEntry(floorID + 1)?.id ?? floorID;
  }

  onAddSoldier(): void {}

  getMaxHPAdd(): number {
    return 0;
  }

  getAttackAdd(): number {
    return 0;
  }
}
