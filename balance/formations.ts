import type { StageRhythm } from '../src/data/stage_rhythms';

/** Kinds of each age, in the order in which its stages bring them. */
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

/** How the enemies of each age like to come: their favourite, which one meets most, and what they know besides. */
export const manners: Record<number, [favourite: StageRhythm, ...others: StageRhythm[]]> = {
  // A wall of armour, and bolts from behind it.
  3: ['wall', 'march', 'decoy', 'overhead', 'tide', 'duels', 'pincer', 'hunters', 'rush'],
  // Knights whom mages shield.
  4: ['duels', 'coven', 'rush', 'giant', 'wall', 'overhead', 'storm', 'decoy', 'march'],
  // Powder: whoever comes late is shot from afar.
  5: ['hunters', 'storm', 'tide', 'birds', 'quicker', 'wall', 'decoy', 'giant', 'pincer'],
  // Whom the healers reach does not fall.
  6: ['giant', 'march', 'coven', 'pincer', 'tide', 'storm', 'hunters', 'overhead', 'rush'],
  // The sky is theirs.
  7: ['birds', 'quicker', 'duels', 'pincer', 'rush', 'coven', 'overhead', 'storm', 'decoy'],
  // Swarms, and among them everything that the road has taught.
  8: [
    ...(['quicker', 'rush', 'giant', 'tide', 'birds', 'wall', 'storm', 'decoy'] as const),
    ...(['hunters', 'overhead', 'duels', 'pincer', 'coven', 'march'] as const),
  ],
};

/** Before a chest somebody waits behind the base, and is announced. */
export const events: StageRhythm[] = ['knocks', 'herald', 'parade'];

/** Rhythms in which the sky is full, and flyers who live on the blood of others: a cloud of those would never fall. */
export const ofFlyers: StageRhythm[] = ['birds', 'overhead', 'pincer'];
export const bloodthirsty = [4006, 6005];

/** The waves of an early stage by role; the last one of a peak waits for the fall of the base. */
interface EarlyFormations {
  /** Four stages in turn. */
  plain: string[];
  /** Every fifth stage, before a chest. */
  peak: string;
  tail: string;
}

/**
 * How the first ages fight, who send few soldiers at fixed times. Whoever comes first is few: the player has little gold
 * then. Among the second and the third wave somebody shoots, or a single flyer of the player would bring down the base.
 */
export const earlyFormations: Record<number, EarlyFormations> = {
  // Beasts: few, but hard to stop.
  2: {
    plain: ['F|S|F|H|F S|H F', 'S|F|S|H|H S|F S', 'S|F|S F|A|F S|A F', 'F|S|H|F F|H S|F M'],
    peak: 'F|S|H|F S|M F|H S S',
    tail: 'H S',
  },
  // A wall of armour, and bolts from behind it.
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
