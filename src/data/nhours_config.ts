/*
 * Holds the length and start condition of an activity, its age rewards and its quests. The goals
 * pass once through `activityList`, whose claim rows point by `questID` to the quests exported
 * beside them.
 */
import { type ActivityAgeRow, type ActivityQuestRow, activityList } from './long_activity_rows';
import { table } from './table';

/**
 * 72 hours * 3600 = 259200 seconds.
 */
const config = {
  totalSeconds: 259200,
  unlockStage: 7,
};

/** The activity that lasts 72 hours. It starts when the player has passed `unlockStage`. */
export const sNhoursConstConfig = { config, getAll: () => config };

export const sNhoursAgeConfig = table<ActivityAgeRow>([
  { id: 1, age: 2, reward: 'pullCardPoint/500' },
  { id: 2, age: 3, reward: 'pullCardPoint/1000' },
  { id: 3, age: 4, reward: 'card/71/1' },
]);

const fragments = 'cardFragment/71/30';
/**
 * A fourth value in a goal is its `unlockStage`. With 15, the first row also gets the
 * `conditionDesc` `nhours.desc1`; goals without it get 0 and no such key.
 */
const list = activityList('nhours', 60001, [
  {
    activeAge: 0,
    goals: [
      ['statTopFuben0', 1, 'buildingUpgradePointOverTime/1800', 15],
      ['statTopFuben1', 1, 'buildingUpgradePointOverTime/1800', 20],
      ['statTopPata', 5, 'card/37/1', 25],
    ],
  },
  {
    activeAge: 3,
    goals: [
      ['statTopFuben0', 5, 'buildingUpgradePointOverTime/2700'],
      ['statTopFuben1', 5, 'buildingUpgradePointOverTime/2700'],
      ['statTopPata', 16, 'card/11/1'],
    ],
  },
  {
    activeAge: 4,
    goals: [
      ['statTopStage', 100, fragments],
      ['statTopStage', 115, fragments],
      ['statTopStage', 135, fragments],
      ['statTopFuben0', 10, fragments],
      ['statTopFuben1', 10, fragments],
      ['statTopPata', 40, fragments],
    ],
  },
]);

export const sNhoursQuestConfig = table<ActivityQuestRow>(list.rows);
export const nhoursQuests = list.quests;
