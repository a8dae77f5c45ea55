import { quest } from './quest_row';

const goals: [floor: number, reward: string][] = [
  [20, 'homeMan/101/1'],
  [40, 'pullCardPoint/300'],
  [60, 'pullCardPoint/400'],
  [80, 'pullCardPoint/500'],
  [100, 'card/82/1'],
  [110, 'cardFragment/82/60'],
  [120, 'cardFragment/82/60'],
  [130, 'cardFragment/82/60'],
  [140, 'cardFragment/82/60'],
  [160, 'cardFragment/82/60'],
  [180, 'cardFragment/82/60'],
  [200, 'cardFragment/82/90'],
];

/** Quests of a season of the tower. */
export const pataQuests = goals.map(([floor, reward], i) =>
  quest(80001 + i, reward, ['statTopPataActivity', floor]),
);
