import { event } from '../engine/event';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGUI } from '../ui/g_ui';
import { LocalReview } from './local_review';
import { isInMain, isQuiet } from './quiet_moment';

/** Emitted by the beginner's check-in. `day` is the day that was checked in. */
const checkin = event<[day: number]>('sLocalCheckinBeginnerEventType.checkin');
/** The player is asked after this day of the beginner's check-in. */
const askingDay = 2;

/** Asks the player to rate the game, at most once per start, when no dialog or guide is open. */
export class VMReview extends GModule {
  private pending = false;
  private shown = false;

  override start(): void {
    this.shown = false;
    sGGame.on(
      checkin,
      (day) => {
        if (day === askingDay) this.openReviewUI();
      },
      this,
    );
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  override update(): void {
    if (!this.pending || this.shown || !this.isInMain() || !isQuiet()) return;
    this.pending = false;
    this.shown = true;
    sGUI.openSystemUI('prefabs/ui/review');
  }

  /** If the player may be asked, opens the dialog as soon as `isInMain()` and `isQuiet()` return true. */
  openReviewUI(): void {
    if (this.pending || this.shown) return;
    this.pending = sGGame.localModel.getModule(LocalReview).canReview();
  }

  openReviewFeedbackUI(): void {
    sGUI.openSystemUI('prefabs/ui/review_feedback');
  }

  isInMain(): boolean {
    return isInMain();
  }
}
