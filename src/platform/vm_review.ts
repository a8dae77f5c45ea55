import { event } from '../engine/event';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGUI } from '../ui/g_ui';
import { LocalReview } from './local_review';
import { isInMain, isQuiet } from './quiet_moment';

/** Told on the hub by the beginner's check-in, with the day just checked in. */
const checkin = event<[day: number]>('sLocalCheckinBeginnerEventType.checkin');
/** The day of the beginner's check-in after which the player is asked. */
const askingDay = 2;

/** Asks the player to rate the game, at a quiet moment and at most once a run. */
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

  /** Asks as soon as nothing else goes on. */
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
