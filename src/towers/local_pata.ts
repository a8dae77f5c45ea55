import { LocalSoldierPackage } from '../army/local_soldier';
import { type FloorRow, sPataConfig } from '../data/pata_config';
import { LocalModule } from '../framework/local_module';

/** The tower of 200 floors. It opens in a later version: so far every climb begins on the first floor. */
export class LocalPata extends LocalModule {
  private floorID = 1;

  get currentBattlePataEntry(): FloorRow {
    return sPataConfig.getEntry(this.floorID)!;
  }

  getCurrentBattlePataID(): number {
    return this.floorID;
  }

  /** The team that the player sends. */
  getSoldierArray(): number[] {
    return this.localModel.getModule(LocalSoldierPackage).getSoldierIDsEquiped();
  }

  checkReadyBattle(): number {
    return 0;
  }

  readyBattle(): number {
    return 0;
  }

  onVictory(): void {}

  gotoNext(floorID: number): void {
    this.floorID = sPataConfig.getEntry(floorID + 1)?.id ?? floorID;
  }
}
