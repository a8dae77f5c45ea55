import { sConstConfig } from '../data/const_config';
import { GameDefine } from '../data/game_define';
import { StageOwner } from '../economy/owners';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { isInMain, isQuiet } from '../platform/quiet_moment';
import { sGUI } from '../ui/g_ui';
import { LocalCheckinBeginner } from './local_checkin_beginner';

const lastDay = 7;

/** The check-in of a new player, which opens by itself once in a run of the game. */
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

  /** Today's present waits. */
  hasAnythingToDo(): boolean {
    return !this.checkIn.checkTodayChecked();
  }

  /** The dialog belongs to the owner, if there is one: it stays away when the owner is gone before it has come. */
  openCheckInUI(owner?: object): void {
    sGUI.openDialogUI(GameDefine.prefabCheckIn, undefined, owner);
  }

  isInMain(): boolean {
    return isInMain();
  }

  /** Tells what the next days bring. */
  nextCheckInBeginnerAd(): void {
    if (this.checkIn.getDayForChecked() < lastDay) sGUI.openDialogUI(GameDefine.prefabCheckinAdDay);
  }
}
