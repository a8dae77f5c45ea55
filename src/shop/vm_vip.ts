import { sConstConfig } from '../data/const_config';
import { StageOwner } from '../economy/owners';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { LocalBuildingPackage } from '../home/local_building_package';
import { sGUI } from '../ui/g_ui';
import { LocalRewardSlotMachine } from './local_reward_slot_machine';
import { LocalVIP } from './local_vip';
import { sLocalVIPEvent } from './local_vip_event';

/** Tells which offers of the VIP screens are open, and announces each new level. */
export class VMVIP extends GModule {
  override start(): void {
    sGGame.on(
      sLocalVIPEvent.levelChanged,
      () => sGUI.openDialogUI('prefabs/ui/vip_upgrade_tips_pop', undefined, this),
      this,
    );
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  /** A turn of the turntable waits that costs nothing. */
  hasVIPReddot(): boolean {
    const turntable = sGGame.localModel.getModule(LocalRewardSlotMachine);
    return turntable.getRemainTimesToday() > 0 && turntable.getRemainTimes() > 0 && !turntable.isAd();
  }

  canShowButton(): boolean {
    return this.isOpen() || sGGame.localModel.getModule(LocalVIP).getCurrentLevel() > 0;
  }

  /** The present for the first video waits. */
  canShowFirstAdButton(): boolean {
    return !sGGame.localModel.getModule(LocalVIP).isADVIPCollected() && this.isOpen();
  }

  /** Whether the player may start a time of doubled collection. */
  canShowDoubleCollectButton(): boolean {
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
    return this.isOpen() && buildings.getDoubleCollectRemainTime() <= 0;
  }

  private isOpen(): boolean {
    const stages = sGGame.localModel.getModule(StageOwner);
    return stages.isSystemIsOpened(sConstConfig.config.checkInPopUnlockStage);
  }
}
