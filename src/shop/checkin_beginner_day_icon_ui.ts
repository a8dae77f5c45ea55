/*
 * Shows one of three looks by comparing the button's own day with the current day of the check-in,
 * and draws again at each `dailyClear` while enabled.
 */
import { Component } from '../engine/component';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { LocalCheckinBeginner } from './local_checkin_beginner';

/** The button of one day. It looks different before, on and after that day. */
export class CheckinBeginnerDayIconUI extends Component {
  private day = 0;

  init(day: number, select: (day: number) => void): void {
    this.day = day;
    this.node.on('click', () => select(day), this);
    // If the component was enabled before `init`, `onEnable` has drawn it with day 0, so it is
    // drawn again with the real day.
    if (this.enabledInHierarchy) this.refresh();
  }

  override onEnable(): void {
    this.refresh();
    sGGame.on(sGLocalModelEvent.dailyClear, this.refresh, this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  /**
   * With today at 4, day 3 shows `finish_bottom`, 4 `today_bottom` and 5 `day_bottom`.
   */
  refresh(): void {
    const today = sGGame.localModel.getModule(LocalCheckinBeginner).getCurrentDay();
    this.show('finish_bottom', this.day < today);
    this.show('today_bottom', this.day === today);
    this.show('day_bottom', this.day > today);
  }

  private show(name: string, isShown: boolean): void {
    const look = this.node.getChildByName(name);
    if (look) look.active = isShown;
  }
}
