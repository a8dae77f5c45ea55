import type { EventRow } from '../data/event_config';
import { sGGame } from '../framework/g_game';
import { sAnalyticsEventType } from './analytics_event_type';
import { sThirdPlatformUtil } from './third_platform_util';

/** Reports what happens in the game to the platform's analytics. */
class GAnalytics {
  /** `event` is a row of `sEventConfig`. */
  reportAnalytics(event: EventRow, params?: Record<string, string>): void {
    // Reports before emitting, because a listener may report another event, which must follow this one.
    sThirdPlatformUtil.reportAnalytics(event.id, params);
    sGGame.emit(sAnalyticsEventType.report, event);
  }
}

export const sGAnalytics = new GAnalytics();
