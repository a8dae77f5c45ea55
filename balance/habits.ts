/** How somebody plays. */
export interface Habits {
  name: string;
  /** Which buildings rise. */
  builds: 'all' | 'first' | 'none';
  /** Pulls cards, raises them and chooses among them. */
  keepsCards: boolean;
  /** Soldiers: those that the lane needs, or whatever the gold suffices for. */
  buys: 'needed' | 'anything' | 'none';
  castsSkills: boolean;
  /** Stops buying at the stage's recommended score, then fights. After a defeat, the score must rise before the next try. */
  followsScores?: boolean;
}

const plain: Habits = { name: 'plain', builds: 'all', keepsCards: true, buys: 'needed', castsSkills: true };

/** The one for whom the campaign is made, and weaker ones. None of them watches a video or pays. */
export const players = {
  plain,
  /** Taps without thinking. */
  hasty: { ...plain, name: 'hasty', buys: 'anything', castsSkills: false },
  /** Has not understood what buildings are for. */
  narrow: { ...plain, name: 'narrow', builds: 'first' },
  idle: { name: 'idle', builds: 'none', keepsCards: false, buys: 'none', castsSkills: false },
} satisfies Record<string, Habits>;

export type PlayerName = keyof typeof players;

/** Has no more than the recommended score at each stage, as far as that is enough. */
export const careful: Habits = { ...plain, name: 'careful', followsScores: true };
