import { sConstConfig } from '../data/const_config';
import { GameDefine } from '../data/game_define';
import { StageOwner } from '../economy/owners';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { isInMain, isQuiet } from '../platform/quiet_moment';
import { sGUI } from '../ui/g_ui';
import { LocalCheckinBeginner } from './local_checkin_beginner';

const lastDay = 7;

/** Opens the check-in for new players: once after each start of the game, and when its button is tapped. */
export class VMCheckIn extends GModule {
  private _isAutoPopStarted = false;

  private get checkIn(): LocalCheckinBeginner {
    return sGGame.localModel.getModule(LocalCheckinBeginner);
  }

  override update(): void {
    if (this._isAutoPopStarted || !this.isInMain() || !isQuiet() || !this.canShowButton()) return;
    this._isAutoPopStarted = true;
    if (this.hasAnythingToDo()) this.openCheckInUI(this);
    else this.nextCheckInBeginnerAd();
  }

  canShowButton(): boolean {
    const stages = sGGame.localModel.getModule(StageOwner);
    return !this.checkIn.checkEnd() && stages.isSystemIsOpened(sConstConfig.config.checkInPopUnlockStage);
  }

  hasAnythingToDo(): boolean {
    return !this.checkIn.checkTodayChecked();
  }

  /** `sGUI.targetOff(owner)` cancels the dialog while it is loading. */
  openCheckInUI(owner?: object): void {
    sGUI.openDialogUI(GameDefine.prefabCheckIn, undefined, owner);
  }

  isInMain(): boolean {
    return isInMain();
  }

  /** Opens the dialog that announces the next special day. */
  nextCheckInBeginnerAd(): void {
    if (this.checkIn.getDayForChecked() < lastDay) sGUI.openDialogUI(GameDefine.prefabCheckinAdDay);
  }
}
