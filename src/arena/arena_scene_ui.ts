import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { sGTime } from '../framework/g_time';

/** The season of the year that the page announces. */
export const seasonDays = '2月21日-4月20日';
const [firstDay, lastDay] = [221, 420];

/** The page of the arena. */
export class ArenaSceneUI extends Component {
  /** Tells from when on the arena is open. */
  notOpenTip?: Node;
  /** The days of the season; nobody is told of days that are over. */
  seasonNode?: Node;

  override onEnable(): void {
    const today = new Date(sGTime.timestamp());
    const day = (today.getMonth() + 1) * 100 + today.getDate();
    if (this.seasonNode) this.seasonNode.active = day >= firstDay && day <= lastDay;
  }
}
