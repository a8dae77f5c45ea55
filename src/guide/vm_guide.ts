import { sGLog } from '../framework/g_log';
import { GuideState } from '../platform/owners';

/** The tutorial comes in a later version: no guide is ever open. */
export class VMGuide extends GuideState {
  isGuideOpened(): boolean {
    return false;
  }

  /** Whether the present step keeps the player from dragging the battlefield. */
  isGuideLockScrollView(): boolean {
    return false;
  }

  testGuide(id: number): void {
    sGLog.warn('there are no guides yet', id);
  }
}
