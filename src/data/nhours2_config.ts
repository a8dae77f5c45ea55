/*
 * Builds the age rewards and the quests of an activity as tables. `activityList` flattens the
 * goals of the four age groups into one sequence and makes a claim row and a quest from each, so
 * the two exports at the end refer to each other by quest id.
 */
import { type ActivityAgeRow, type ActivityQuestRow, activityList } from './long_activity_rows';
import { table } from './table';

/** The activity after the one that lasts 72 hours. */
export const sNhours2AgeConfig = table<ActivityAgeRow>(
  [5, 6, 7, 8].map((age, i) => ({ id: i + 1, age, reward: 'pullCardPoint/1000' })),
);

const production = 'buildingUpgradePointOverTime/2700';
/**
 * Ids follow the position: the first goal of age 7 is the 13th, so it gets row 13, the text key
 * `nhours2.name13` and quest 70013. A goal inserted before it would shift all three.
 */
const list = activityList('nhours2', 70001, [
  {
    activeAge: 0,
    goals: [
      ['statTopStage', 150, production],
      ['statTopStage', 165, production],
      ['statTopStage', 185, production],
      ['statTopFuben0', 16, production],
      ['statTopFuben1', 16, production],
      ['statTopPata', 53, production],
    ],
  },
  {
    activeAge: 6,
    goals: [
      ['statTopStage', 200, production],
      ['statTopStage', 215, production],
      ['statTopStage', 235, production],
      ['statTopFuben0', 21, production],
      ['statTopFuben1', 21, production],
      ['statTopPata', 70, production],
    ],
  },
  {
    activeAge: 7,
    goals: [
      ['statTopStage', 250, production],
      ['statTopStage', 265, production],
      ['statTopStage', 285, production],
      ['statTopFuben0', 26, production],
      ['statTopFuben1', 26, production],
      ['statTopPata', 93, production],
    ],
  },
  {
    activeAge: 8,
    goals: [
      ['statTopStage', 295, 'card/72/1'],
      ['statTopStage', 305, 'card/73/1'],
      ['statTopStage', 315, 'card/74/1'],
      ['statTopFuben0', 31, 'card/75/1'],
      ['statTopFuben1', 31, 'card/76/1'],
      ['statTopPata', 112, 'card/77/1'],
    ],
  },
]);

export const sNhours2QuestConfig = table<ActivityQuestRow>(list.rows);
export const nhours2Quests = list.quests;
