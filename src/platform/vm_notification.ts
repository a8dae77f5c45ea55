import { director } from '../engine/director';
import { host } from '../engine/host';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGTime } from '../framework/g_time';
import { i18n } from '../ui/i18n';
import { DailyGifts } from './owners';
import { sThirdPlatformEvent } from './third_platform_event';
import { sThirdPlatformUtil } from './third_platform_util';

/** The two daily meals that the player can collect. */
const meals = [
  { id: 'clock1100', title: 'notification.clock1100', hour: 11 },
  { id: 'clock1700', title: 'notification.clock1700', hour: 17 },
];

/** Schedules reminders on the device when the game goes to the background. */
export class VMNotification extends GModule {
  override start(): void {
    director.on(sThirdPlatformEvent.onHide, this.remindOfMeals, this);
  }

  override stop(): void {
    director.targetOff(this);
  }

  private remindOfMeals(): void {
    if (!sGGame.localModel.findModule(DailyGifts)?.isSystemOpen()) return;
    for (const { id, title, hour } of meals) {
      // Uses the device's clock, because the device shows the reminders.
      const time = sGTime.nearestTime(host.now(), hour, 0, 0).getTime();
      const message = i18n.t('notification.context');
      sThirdPlatformUtil.pushNotification(id, i18n.t(title), message, false, sGTime.format(time), true);
    }
  }

  /** Schedules three reminders in the next seconds, to test a device. */
  test(): void {
    const push = (id: string, title: string | undefined, redDot: boolean, seconds: number) =>
      sThirdPlatformUtil.pushNotification(
        id,
        title,
        'click here',
        redDot,
        sGTime.format(host.now() + seconds * 1000),
        false,
      );
    push('test', 'just test', true, 5);
    push('test2', 'just test too', false, 10);
    push('test3', undefined, true, 15);
  }
}
