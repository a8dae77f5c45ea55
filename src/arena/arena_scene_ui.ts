import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { sGTime } from '../framework/g_time';

/** Dates of the season, as the page shows them. */
export const seasonDays = '2月21日-4月20日';
/** The same dates as month * 100 + day. */
const [firstDay, lastDay] = [221, 420];

/** The page of the arena. */
export class ArenaSceneUI extends Component {
  /** Says which stage opens the arena. */
  notOpenTip?: Node;
  /** Dates of the season. Hidden outside the season. */
  seasonNode?: Node;

  override onEnable(): void {
    const today = new Date(sGTime.timestamp());
    const day = (today.getMonth() + 1) * 100 + today.getDate();
    if (this.seasonNode) this.seasonNode.active = day >= firstDay && day <= lastDay;
  }
}
