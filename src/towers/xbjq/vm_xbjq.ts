import { sCurrencyConfig } from '../../data/currency_config';
import { sLocalCurrencyEvent } from '../../economy/local_currency_event';
import { sGGame } from '../../framework/g_game';
import { GModule } from '../../framework/g_module';
import { LocalTalentPackage } from './local_talent_package';
import { LocalXbjq } from './local_xbjq';

/** Conditions for the red dots on the buttons of the hero's tower. */
export class VMXbjq extends GModule {
  anyCanUpgrade = false;

  override start(): void {
    const refresh = () => {
      this.anyCanUpgrade = sGGame.localModel.getModule(LocalTalentPackage).isAnyCanUpgrade();
    };
    const { talentPoint } = sCurrencyConfig.config;
    sGGame.on(
      sLocalCurrencyEvent.changed,
      (changed: { id: string }) => {
        if (changed.id === talentPoint.id) refresh();
      },
      this,
    );
    refresh();
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  hasReddot(): boolean {
    return this.hasResetTimes() || this.hasReward() || this.hasUpgradeTalent();
  }

  /** Returns true if the free reset of the day is left. False on the first floor, where a reset has no use. */
  hasResetTimes(): boolean {
    return this.tower.getCurrentBattleXbjqID() > 1 && !this.tower.getResetTimes();
  }

  hasReward(): boolean {
    return this.tower.getRewardXbjqCount() > 0;
  }

  hasUpgradeTalent(): boolean {
    return this.anyCanUpgrade;
  }

  private get tower(): LocalXbjq {
    return sGGame.localModel.getModule(LocalXbjq);
  }
}
