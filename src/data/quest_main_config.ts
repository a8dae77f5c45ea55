/*
 * Builds the main quest line as one sequence of steps: a handwritten opening, then generated pairs
 * of a stage step and a building step. `targets` is expanded into single buildings, and `rewardOf`
 * picks the reward from the step number alone. Ids are consecutive from `firstQuest`, so inserting
 * a step shifts the ids, rewards and stages of the generated steps after it.
 */
import { type QuestRow, quest, questBox } from './quest_row';
import { table } from './table';

const firstQuest = 20001;
const building = (id: number) => `id/${id}`;

/** The first steps: level 5 for the third building, then the buildings of the second age one by one. */
const opening: QuestRow[] = [
  quest(20001, 'buildingUpgradePoint/200', ['unlockBuilding', 1, building(1003)]),
  quest(20002, 'buildingUpgradePoint/300', ['passStage', 3]),
  quest(20003, 'buildingUpgradePoint/300', ['upgradeBuilding', 3, building(1003)]),
  quest(20004, 'buildingUpgradePoint/400', ['passStage', 4]),
  quest(20005, 'pullCardPoint/50', ['upgradeBuilding', 4, building(1003)]),
  quest(20006, 'pullCardPoint/50', ['passStage', 5]),
  quest(20007, 'card/6/1', ['upgradeBuilding', 5, building(1003)]),
  quest(20008, 'buildingUpgradePoint/600', ['passStage', 6]),
  quest(20009, 'cardUpgradePoint/100', ['upgradeBuilding', 10, building(2001)]),
  quest(20010, 'card/35/1', ['unlockBuilding', 1, building(2002)]),
  quest(20011, 'buildingUpgradePoint/3500', ['passStage', 7]),
  quest(20012, 'cardUpgradePoint/100', ['upgradeBuilding', 10, building(2002)]),
  quest(20013, 'card/36/1', ['unlockBuilding', 1, building(2003)]),
  quest(20014, 'buildingUpgradePoint/10000', ['passStage', 8]),
  quest(20015, 'cardUpgradePoint/100', ['upgradeBuilding', 10, building(2003)]),
  quest(20016, 'cardUpgradePoint/100', ['passStage', 9]),
  quest(20017, 'card/1/1', ['unlockBuilding', 1, building(2004)]),
  quest(20018, 'activeDoubleSpeed/1', ['passStage', 10]),
  quest(20019, 'cardUpgradePoint/100', ['upgradeBuilding', 10, building(2004)]),
  quest(20020, 'activeSweep/1', ['passStage', 11]),
  quest(20021, 'card/5/1', ['upgradeBuilding', 10, building(2005)]),
  quest(20022, 'pullCardPoint/50', ['passStage', 12]),
  quest(20023, 'pullCardPoint/50', ['upgradeBuilding', 10, building(2006)]),
];

/** Levels that all buildings of an age must reach, in this order. With `from`, only the buildings from this type on. */
const targets: [age: number, level: number, from?: number][] = [
  [2, 15],
  [2, 30],
  [2, 40, 2],
  [2, 50],
  [3, 20],
  [3, 30],
  [3, 60],
  [3, 80],
  [3, 90, 5],
  [3, 100],
  [4, 30],
  [4, 50],
  [4, 110],
  [4, 160],
  [4, 180, 5],
  [4, 200],
  [5, 50],
  [5, 80],
  [5, 150],
  [5, 230],
  [5, 280, 5],
  [5, 300],
  [6, 60],
  [6, 100],
  [6, 200],
  [6, 300],
  [6, 360, 5],
  [6, 400],
  [7, 100],
  [7, 150],
  [7, 250],
  [7, 380],
  [7, 450, 5],
  [7, 500],
];

/** Cards given as rewards. Ten steps give the same card and its fragments. */
const cards = [
  ...[38, 40, 5, 3, 7, 41, 8, 42, 9, 43, 10, 44, 11, 45, 46, 47, 13, 48, 15, 49, 17, 50, 16, 51, 52, 12],
  ...[18, 20, 54, 53, 56, 55, 57, 21, 58, 59, 22, 60, 23, 61, 62, 26, 63, 64, 28, 65, 29, 66, 67, 30],
  ...[68, 69, 70, 27, 25],
];
/**
 * `cards` has 55 entries, which lasts up to step 577. The current targets end at step 569, so
 * longer targets may need more cards.
 */
const firstCardStep = 28;

/**
 * Age 2 has six types of building here, the other ages in `targets` have nine.
 */
const typesOf = (age: number) => (age === 2 ? 6 : 9);

/**
 * The entry [2, 40, 2] gives 6 - 2 + 1 = 5 goals: buildings 2002 to 2006, each to level 40.
 */
const buildingGoals = targets.flatMap(([age, level, from = 1]) =>
  Array.from({ length: typesOf(age) - from + 1 }, (_, i) => ({ id: 1000 * age + from + i, level })),
);

/** Steps for buildings take turns with steps for the next campaign stage. */
const rest = buildingGoals.flatMap(({ id, level }, i): QuestRow[] => {
  // The 23 opening steps make the first generated step 24, with id 20024 and stage 24 / 2 + 1 =
  // 13, right after stage 12 of the opening. The opening must keep an odd length, or the stage
  // would be a fraction.
  const step = opening.length + 1 + 2 * i;
  return [
    quest(firstQuest + step - 1, rewardOf(step), ['passStage', step / 2 + 1]),
    quest(firstQuest + step, rewardOf(step + 1), ['upgradeBuilding', level, building(id)]),
  ];
});

/** Steps whose quest has an icon. */
const hasBox = (step: number) => step >= 5 && step <= 23 && step !== 16;

/**
 * The index starts at 0 and steps at 1. The spread makes a copy, so the rows in `opening` and
 * `rest` stay unchanged.
 */
export const mainQuests = [...opening, ...rest].map((row, i) =>
  hasBox(i + 1) ? { ...row, icon: questBox(4) } : row,
);

/** The steps of the main quest. */
export const sQuestMainConfig = table(mainQuests.map(({ id }, i) => ({ id: i + 1, questID: id })));

/**
 * `rest` calls this while the module loads. That works because function declarations are hoisted,
 * but `cards` and `firstCardStep` must stay above `rest`.
 */
function rewardOf(step: number): string {
  // Steps 24 to 27 use card 6. Steps 28 to 37 have index 0 and use card 38, steps 38 to 47 have
  // index 1 and use card 40.
  const card = step < firstCardStep ? 6 : cards[Math.floor((step - firstCardStep) / 10)];
  switch (step % 10) {
    case 0:
      return 'actionPoint/10';
    case 3:
      return 'cardUpgradePoint/100';
    case 6:
      return step < firstCardStep ? 'cardUpgradePoint/100' : 'pullCardPoint/50';
    case 8:
      // A block of ten starts at a step ending in 8, so the player gets the whole card before its
      // fragments.
      return `card/${card}/1`;
    default:
      return `cardFragment/${card}/5`;
  }
}
