/*
 * Supplies the arena's part of `AddTimesUI`: the entry, the events that change the numbers, the
 * request itself and the texts. It holds no counts; `read` asks `LocalArena` and the configuration
 * anew.
 */
import { sConstConfig } from '../data/const_config';
import { AddTimesUI } from '../economy/add_times_ui';
import { sGGame } from '../framework/g_game';
import { i18n } from '../ui/i18n';
import { LocalArena, sLocalArenaEvent } from './local_arena';

/** Offers more challenges for today in exchange for a video. */
export class ArenaAddTimesUI extends AddTimesUI {
  protected readonly entry = 'addArenaChallengeTimes';
  protected readonly changes = [
    sLocalArenaEvent.addRemainChallengeTimesChanged,
    sLocalArenaEvent.remainChallengeTimesChanged,
  ];

  private get arena(): LocalArena {
    return sGGame.localModel.getModule(LocalArena);
  }

  protected add(): void {
    this.arena.addRemainChallengeTimes();
  }

  protected read() {
    const left = this.arena.getRemainAddRemainChallengeTimes();
    // The challenges that one video adds. The tip shows this number as `value`, and how often it
    // can still be done as `value2`.
    const value = sConstConfig.config.addArenaChallengeTimesOnce;
    return {
      left,
      total: this.arena.getMaxAddRemainChallengeTimes(),
      tip: i18n.t('arenaTip.addRemainChallengeTimes', { value, value2: left }),
    };
  }
}
