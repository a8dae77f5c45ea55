import { LocalStage } from '../campaign/local_stage';
import { type FloorRow, sXbjqStageConfig } from '../data/pata_config';
import { sXbjqConstConfig } from '../data/pata_spawner_config';
import { LocalModule } from '../framework/local_module';

/** The tower of a single hero. It opens in a later version: so far every climb begins on the first floor. */
export class LocalXbjq extends LocalModule {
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

  /** The same seed puts the enemies of a floor at the same places. */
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

  /** An enemy has come with so much strength, part of which the hero may win. */
  onAddSoldier(_maxHP: number, _attack: number): void {}

  /** What the hero has gained on his way up. */
  getMaxHPAdd(): number {
    return 0;
  }

  getAttackAdd(): number {
    return 0;
  }
}
