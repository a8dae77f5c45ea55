/** The habits of a simulated player. */
export interface Habits {
  name: string;
  /** The buildings that he upgrades. */
  builds: 'all' | 'first' | 'none';
  /** Whether he pulls, upgrades and equips cards. */
  keepsCards: boolean;
  /** Which soldiers he buys: those that fit the situation, or any that he can pay. */
  buys: 'needed' | 'anything' | 'none';
  castsSkills: boolean;
  /** Stops buying at the stage's recommended score, then fights. After a defeat, the score must rise before the next try. */
  followsScores?: boolean;
}

const plain: Habits = { name: 'plain', builds: 'all', keepsCards: true, buys: 'needed', castsSkills: true };

/** The campaign is made for `plain`. The others are weaker. None of them watches videos or pays. */
export const players = {
  plain,
  /** Buys without thinking and uses no skills. */
  hasty: { ...plain, name: 'hasty', buys: 'anything', castsSkills: false },
  /** Upgrades only the first building. */
  narrow: { ...plain, name: 'narrow', builds: 'first' },
  idle: { name: 'idle', builds: 'none', keepsCards: false, buys: 'none', castsSkills: false },
} satisfies Record<string, Habits>;

export type PlayerName = keyof typeof players;

/** Buys only what he needs for the recommended score of each stage, unless he loses there. */
export const careful: Habits = { ...plain, name: 'careful', followsScores: true };
