/*
 * Holds the reward, icon and text key of each of the seven days.
 */
import { table } from './table';

export interface CheckinBeginnerRow {
  /** The day. */
  id: number;
  reward: string;
  icon: string;
  name: string;
}

/**
 * `id` also picks the text: `row(3, 'card/6/1', 'main90')` gets the name `checkin.name3` and the
 * icon `images/main/main90`.
 */
const row = (id: number, reward: string, icon: string): CheckinBeginnerRow => ({
  id,
  reward,
  icon: `images/main/${icon}`,
  name: `checkin.name${id}`,
});

/** Rewards for a new player's first seven check-ins. */
export const sCheckinBeginnerConfig = table<CheckinBeginnerRow>([
  row(1, 'pullCardPoint/200', 'main75'),
  row(2, 'randomCard/0/10', 'main71'),
  row(3, 'card/6/1', 'main90'),
  row(4, 'pullCardPoint/500', 'main75'),
  row(5, 'card/6/1', 'main90'),
  row(6, 'pullCardPoint/500', 'main75'),
  row(7, 'randomCard/0/10', 'main71'),
]);
