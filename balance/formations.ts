import type { StageRhythm } from '../src/data/stage_rhythms';

/** Soldier kinds of each age, in the order in which they first appear. */
export const kinds: Record<number, number[]> = {
  1: [1001, 1002, 1003],
  2: [2001, 2002, 2005, 2004, 2003, 2006, 2007],
  3: [3001, 3002, 3003, 3004, 3005, 3006],
  4: [4001, 4003, 4002, 4004, 4005, 4006],
  5: [5001, 5002, 5003, 5004, 5005, 5006],
  6: [6001, 6002, 6006, 6004, 6003, 6005],
  7: [7004, 7001, 7003, 7002, 7005, 7006],
  8: [8001, 8002, 8005, 8003, 8006, 8004],
};

/** Wave rhythms of each age. The first one is the most frequent. */
export const manners: Record<number, [favourite: StageRhythm, ...others: StageRhythm[]]> = {
  // Armoured soldiers with archers behind them.
  3: ['wall', 'march', 'decoy', 'overhead', 'tide', 'duels', 'pincer', 'hunters', 'rush'],
  // Knights with mages that shield them.
  4: ['duels', 'coven', 'rush', 'giant', 'wall', 'overhead', 'storm', 'decoy', 'march'],
  // Soldiers with guns.
  5: ['hunters', 'storm', 'tide', 'birds', 'quicker', 'wall', 'decoy', 'giant', 'pincer'],
  // Healers.
  6: ['giant', 'march', 'coven', 'pincer', 'tide', 'storm', 'hunters', 'overhead', 'rush'],
  // Flyers.
  7: ['birds', 'quicker', 'duels', 'pincer', 'rush', 'coven', 'overhead', 'storm', 'decoy'],
  // Large groups, and all rhythms of the earlier ages.
  8: [
    ...(['quicker', 'rush', 'giant', 'tide', 'birds', 'wall', 'storm', 'decoy'] as const),
    ...(['hunters', 'overhead', 'duels', 'pincer', 'coven', 'march'] as const),
  ],
};

/** Rhythms of the stages before a chest. Their last waves start when the enemy base is destroyed. */
export const events: StageRhythm[] = ['knocks', 'herald', 'parade'];

/** Rhythms with many flyers must not use flyers with life steal, because a large group of those can't be beaten. */
export const ofFlyers: StageRhythm[] = ['birds', 'overhead', 'pincer'];
export const bloodthirsty = [4006, 6005];

/** The waves of the early stages of an age, by role. */
interface EarlyFormations {
  /** For four stages in turn. */
  plain: string[];
  /** For every fifth stage, before a chest. `tail` starts when the base is destroyed. */
  peak: string;
  tail: string;
}

/**
 * Waves of the first ages. `propose.ts` adds soldiers to the later ones. The first waves are small, because the player has
 * little gold then. The second or third wave has a ranged soldier, or a single flyer of the player could destroy the base.
 */
export const earlyFormations: Record<number, EarlyFormations> = {
  // Animals: few, but strong.
  2: {
    plain: ['F|S|F|H|F S|H F', 'S|F|S|H|H S|F S', 'S|F|S F|A|F S|A F', 'F|S|H|F F|H S|F M'],
    peak: 'F|S|H|F S|M F|H S S',
    tail: 'H S',
  },
  // Armoured soldiers with archers behind them.
  3: {
    plain: [
      'F|S|F S|F S|H F|S S S',
      'S|F|S F|F H|S S|F F S',
      'F|A|S F|A S|F F|A S S',
      'F|S|F S|M F|F H|S S F',
    ],
    peak: 'F|S|F S|F S M|H F|A S S',
    tail: 'H F S',
  },
};
