/*
 * Supplies the shared dialog for more tries with the data and the action of this event. Both come
 * from `LocalNian`, so the dialog keeps no count of its own.
 */
import { sNianConstConfig } from '../data/nian_activity_config';
import { AddTimesUI } from '../economy/add_times_ui';
import { sGGame } from '../framework/g_game';
import { i18n } from '../ui/i18n';
import { LocalNian } from './local_nian';
import { sLocalNianEvent } from './local_nian_event';

/** Offers another try in exchange for a video. */
export class NianAddTimesUI extends AddTimesUI {
  protected readonly entry = 'nianAddTimes';
  protected readonly changes = [sLocalNianEvent.addTimes];

  private get nian(): LocalNian {
    return sGGame.localModel.getModule(LocalNian);
  }

  protected add(): void {
    this.nian.addTimes();
  }

  /**
   * `left` and `total` count videos, not battle tries. One video gives one try, hence the 1 in the
   * tip.
   */
  protected read() {
    return {
      left: this.nian.getADTimes(),
      total: sNianConstConfig.config.adTimesDaily,
      tip: i18n.t('nianTip.addRemainChallengeTimes', { value: 1 }),
    };
  }
}
