import { sConstConfig } from '../data/const_config';
import { StageOwner } from '../economy/owners';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { LocalBuildingPackage } from '../home/local_building_package';
import { sGUI } from '../ui/g_ui';
import { LocalRewardSlotMachine } from './local_reward_slot_machine';
import { LocalVIP } from './local_vip';
import { sLocalVIPEvent } from './local_vip_event';

/** Decides which VIP buttons are visible, and opens a dialog for each new level. */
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

  /** True if the turntable has a free turn. */
  hasVIPReddot(): boolean {
    const turntable = sGGame.localModel.getModule(LocalRewardSlotMachine);
    return turntable.getRemainTimesToday() > 0 && turntable.getRemainTimes() > 0 && !turntable.isAd();
  }

  canShowButton(): boolean {
    return this.isOpen() || sGGame.localModel.getModule(LocalVIP).getCurrentLevel() > 0;
  }

  /** True if the reward for the first video can be taken. */
  canShowFirstAdButton(): boolean {
    return !sGGame.localModel.getModule(LocalVIP).isADVIPCollected() && this.isOpen();
  }

  canShowDoubleCollectButton(): boolean {
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
    return this.isOpen() && buildings.getDoubleCollectRemainTime() <= 0;
  }

  private isOpen(): boolean {
    const stages = sGGame.localModel.getModule(StageOwner);
    return stages.isSystemIsOpened(sConstConfig.config.checkInPopUnlockStage);
  }
}
