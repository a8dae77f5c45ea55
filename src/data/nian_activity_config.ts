import { quest } from './quest_row';

const goals: [damage: number, reward: string][] = [
  [200_000, 'card/81/1'],
  [400_000, 'cardFragment/81/30'],
  [700_000, 'cardFragment/81/30'],
  [1_000_000, 'cardFragment/81/30'],
  [1_500_000, 'cardFragment/81/30'],
  [2_000_000, 'cardFragment/81/30'],
  [2_500_000, 'cardFragment/81/30'],
  [3_000_000, 'cardFragment/81/45'],
  [4_000_000, 'cardFragment/81/45'],
];

/** Quests of the new-year event, for what its beast has taken in all battles. */
export const nianQuests = goals.map(([damage, reward], i) =>
  quest(90001 + i, reward, ['statNianDamage', damage]),
);
