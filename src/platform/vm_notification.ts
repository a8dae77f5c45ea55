import { director } from '../engine/director';
import { host } from '../engine/host';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGTime } from '../framework/g_time';
import { i18n } from '../ui/i18n';
import { DailyGifts } from './owners';
import { sThirdPlatformEvent } from './third_platform_event';
import { sThirdPlatformUtil } from './third_platform_util';

/** The two meals that wait for the player each day. */
const meals = [
  { id: 'clock1100', title: 'notification.clock1100', hour: 11 },
  { id: 'clock1700', title: 'notification.clock1700', hour: 17 },
];

/** Leaves reminders with the device whenever the player turns away from the game. */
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
      // The reminders belong to the device, and so does their clock.
      const time = sGTime.nearestTime(host.now(), hour, 0, 0).getTime();
      const message = i18n.t('notification.context');
      sThirdPlatformUtil.pushNotification(id, i18n.t(title), message, false, sGTime.format(time), true);
    }
  }

  /** Three reminders in the next seconds, to try a device out. */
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
