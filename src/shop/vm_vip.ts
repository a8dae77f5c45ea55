import { LocalStage } from '../campaign/local_stage';
import { sConstConfig } from '../data/const_config';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { LocalBuildingPackage } from '../home/local_building_package';

/** The VIP screens open in a later version; the levels themselves already grow. */
export class VMVIP extends GModule {
  /** Whether the player may start a time of doubled collection. */
  canShowDoubleCollectButton(): boolean {
    const { localModel } = sGGame;
    const isOpen = localModel
      .getModule(LocalStage)
      .isSystemIsOpened(sConstConfig.config.checkInPopUnlockStage);
    return isOpen && localModel.getModule(LocalBuildingPackage).getDoubleCollectRemainTime() <= 0;
  }

  canShowButton(): boolean {
    return false;
  }

  hasVIPReddot(): boolean {
    return false;
  }

  canShowFirstAdButton(): boolean {
    return false;
  }
}
