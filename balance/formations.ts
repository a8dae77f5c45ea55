/**
 * What a soldier of the enemy is good for: fighters in front, heavy ones, shooters, those who fly, and those who cast.
 */
export type Role = 'F' | 'H' | 'S' | 'A' | 'M';

/** Kinds of each age, in the order in which its stages bring them. */
export const kinds: Record<number, [Role, number][]> = {
  1: [
    ['F', 1001],
    ['S', 1002],
    ['A', 1003],
  ],
  2: [
    ['F', 2001],
    ['S', 2002],
    ['H', 2005],
    ['M', 2004],
    ['S', 2003],
    ['H', 2006],
    ['A', 2007],
  ],
  3: [
    ['F', 3001],
    ['S', 3002],
    ['H', 3003],
    ['A', 3004],
    ['S', 3005],
    ['M', 3006],
  ],
  4: [
    ['F', 4001],
    ['H', 4003],
    ['S', 4002],
    ['M', 4004],
    ['F', 4005],
    ['A', 4006],
  ],
  5: [
    ['S', 5001],
    ['F', 5002],
    ['S', 5003],
    ['A', 5004],
    ['M', 5005],
    ['A', 5006],
  ],
  6: [
    ['F', 6001],
    ['S', 6002],
    ['M', 6006],
    ['H', 6004],
    ['S', 6003],
    ['A', 6005],
  ],
  7: [
    ['A', 7004],
    ['F', 7001],
    ['H', 7003],
    ['S', 7002],
    ['M', 7005],
    ['A', 7006],
  ],
  8: [
    ['F', 8001],
    ['A', 8002],
    ['S', 8005],
    ['H', 8003],
    ['M', 8006],
    ['A', 8004],
  ],
};

/** The waves of a stage by role; the last one of a peak waits for the fall of the base. */
interface AgeOfStages {
  /** Four stages in turn. */
  plain: string[];
  /** Every fifth stage, before a chest. */
  peaks: string[];
}

/**
 * How the enemy of each age fights. Whoever comes first is few: the player has little gold then. Among the second and
 * the third wave somebody shoots, or a single flyer of the player would bring down the base.
 */
export const formations: Record<number, AgeOfStages> = {
  // Clubs and stones.
  1: { plain: ['F|F', 'F|F', 'F|S', 'F|S|F'], peaks: ['F|S|F A'] },
  // Beasts: few, but hard to stop.
  2: {
    plain: ['F|S|F|H|F S|H F', 'S|F|S|H|H S|F S', 'S|F|S F|A|F S|A F', 'F|S|H|F F|H S|F M'],
    peaks: ['F|S|H|F S|M F|H S S'],
  },
  // A wall of armour, and bolts from behind it.
  3: {
    plain: [
      'F|S|F S|F S|H F|S S S',
      'S|F|S F|F H|S S|F F S',
      'F|A|S F|A S|F F|A S S',
      'F|S|F S|M F|F H|S S F',
    ],
    peaks: ['F|S|F S|F S M|H F|A S S'],
  },
  // Knights whom mages shield.
  4: {
    plain: [
      'F|S|M S|H F|H F|M S F',
      'S|H|F S|M F|H S|H M F',
      'F|A|F S|A M|F F A|H S A',
      'H|S|S M|F F|H M|H F S S',
    ],
    peaks: ['F|S|M A|H F|M H S|H H F S'],
  },
  // Powder: whoever comes late is shot from afar.
  5: {
    plain: [
      'S|F|S S|F S|S S F|S S S S',
      'F|S|S F|S S M|F S S|S S S F',
      'F|A|S S|A F|S S A|A A S F',
      'S|S|S F|S F S|F M|S S S S F',
    ],
    peaks: ['F|S|A S|F S S|M A S|S S S A F'],
  },
  // Whom the healers reach does not fall.
  6: {
    plain: [
      'F|S|S M|F F|H M|F S S M',
      'S|F|S M|H S|F F M|H S S M',
      'F|A|S M|A A|F S M|A A F S',
      'S|F|S M|H F|S S M|H F F M',
    ],
    peaks: ['F|S|S M|F H S|A A M|H F S S M'],
  },
  // The sky is theirs.
  7: {
    plain: [
      'A|F|A A|F A|A A M|A A A F',
      'F|A|A H|A S|F A A|H A A A',
      'S|F|A A|F H|S S M|A A F S',
      'A|A|F A|A A A|F M|A A A A H',
    ],
    peaks: ['A|F|A A|H A S|M A A|H A A A F'],
  },
  // Swarms, and among them everything that the road has taught.
  8: {
    plain: [
      'F|S|F F A|F A S|F F F F|A A S S M',
      'A|F|A A A|F F H|A A A M|F F F H H',
      'S|F|F S S|F F S S|F F M A|S S S A A',
      'F|A|F S H|H A A|F F F M|H H A A S',
    ],
    peaks: ['F|A|F F S S|H A A|F F F M S|H H A A A S'],
  },
};

/** Who comes when the base of a peak has fallen. */
export const tails: Record<number, string> = {
  2: 'H S',
  3: 'H F S',
  4: 'H H M',
  5: 'F S S A',
  6: 'H M S',
  7: 'A A H M',
  8: 'H H A M',
};
