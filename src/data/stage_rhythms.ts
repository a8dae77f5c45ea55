/**
 * Each rhythm is a list of enemy waves: "seconds: soldiers". Soldiers are written by role: fighter (F), heavy fighter
 * (H), shooter (S), flyer (A) or mage (M). "150%" makes the wave stronger than the stage's usual strength, and its
 * soldiers larger. "0%" soldiers are as weak as possible, but the player gets the full gold for them. The waves
 * "ahead", "boss" and "end" come after the enemy base has fallen, in this order.
 *
 * Don't give the player more gold than he can spend. So late waves should have few strong soldiers, not many weak ones.
 *
 * `docs/balance.md` says how to add a rhythm.
 */
export const stageRhythms = {
  /** Large groups, with breaks in between. A player who saves gold too long loses. */
  rush: '0: 0% F, 1 2: 0% S, 3 5: 0% F*3, 8: F*3 S, 10 12 14 16 18: 0% S, 21: 130% F*3 S, 25 28 31: 0% F, 34: 170% F*4 S, 37: 150% H, 41 45: 0% F',
  /** Only a few weak soldiers at first. Then many strong ones appear within seconds. */
  storm:
    '0: 0% F, 1 2 3 4: 0% S, 6 8 10 12 14 16: 0% F, 20: F*3 S*2, 22: 0% F*3, 24: H A, 29 32 35: 0% F, 40: 120% F*2 S H A*2, 43 46: 0% F*2',
  /** Mostly flyers, then some soldiers on the ground. A giant flyer appears near the end. */
  birds:
    '0: 0% F, 1 2 3: 0% A, 4: 0% S, 6: 130% A*2, 8 9 11 13: 0% F, 15: 140% A*2, 18 20 22: 0% F, 25: 130% F*2 S, 29 32: 0% F, 36: 400% A, 40 43 46: 0% F, 48: 150% H A',
  /** A few very strong heavy fighters. The player must save gold for them. */
  giant:
    '0: 0% F, 1 2 3 4 5: 0% S, 8: 160% H, 10 12: 0% F, 14 16 19 22: 0% S, 24: S*2, 28: 200% H, 31: F*2 S*2, 35 37: 0% S, 40: 200% H, 42: 200% H, 44: S*3 M',
  /** One soldier after another, faster and faster. The last one is a strong heavy fighter. */
  quicker:
    '0: 0% F, 1 2 3 4: 0% S, 6: F, 8 9: 0% S, 11: S, 13 14: 0% S, 16: F, 20: H, 24: S, 27: F, 30: A, 32: F, 34: S, 36: H, 37: F, 38: S, 39: F, 40: A, 41: F, 43 45: 0% F, 47: 250% H',
  /** Soldiers on the ground first, then many flyers. */
  overhead:
    '0: 0% F, 1 2 3 4: 0% S, 6: F*2, 9: 0% S, 11: F S, 15: H F, 20: 120% F S, 24: 0% F, 27: 170% A*4, 33 37: 0% F, 41: 250% A*3 H',
  /** Groups on the ground and in the air at the same time. Each group is larger than the one before. */
  pincer:
    '0: 0% F, 1 2 3 4 5: 0% S, 8: F A, 11 14: 0% S, 17: 120% F S A, 22: 0% F, 27: 150% H F A*2, 33 36: 0% F, 40: 200% H F A*3',
  /** Crowds of weak soldiers, followed by a few strong ones. */
  decoy:
    '0: 0% F, 1 2 3: 0% S, 4: 0% F*3 S*3, 9: F S, 14: 0% S, 18: 0% F*5 S*2, 23: 160% F*2 S, 29: 0% F, 35: 0% F*4, 40: 230% F*2 H',
  /** Heavy fighters in front, shooters behind them. */
  wall: '0: 0% F, 1 2 3 4: 0% S, 5: 0% F, 6: 70% H, 8: S*2, 9 11 13 15: 0% F, 19: H*3, 21: S*2, 25 28: 0% F, 33: 150% H*3, 35: 130% S*2 M, 40 44: 0% F',
  /** Each large wave is about twice as strong as the one before. */
  tide: '0: 0% F, 1 2 3: 0% S, 4 5: 0% F, 7: F S, 9 10 11: 0% F, 15: F*2 S*2, 20 22: 0% F, 26: 120% F*3 S*2 H, 32 35: 0% F, 41: 160% F*4 S*3 H*2',
  /** Strong soldiers, mostly one at a time. They get stronger and stronger. */
  duels:
    '0: 0% F, 1 2 3 4 5 6: 0% S, 8: 110% F, 10 12 13: 0% F, 15: 140% S, 17 19 21: 0% F, 22: 160% H, 24: S, 25 27 29: 0% F, 31: 180% F, 33: F S, 37 38: 0% S, 41: 200% H, 43: 200% F, 45: S*2',
  /** Shooters with few fighters in front of them. */
  hunters:
    '0 1: 0% F, 2 3 4 5: 0% S, 6: S*2, 8 10: 0% S, 13: S*2, 16: 0% S, 19: H S, 23: 0% S, 27: 150% S*2, 31: 0% S, 35: 200% S*2, 40: 0% S, 44: 230% S*2 H',
  /** A steady row of soldiers without a break. The last one is by far the strongest. */
  march:
    '0: 0% F, 1 2 3 4 5 6: 0% S, 7: F, 8: 0% S, 9: S, 10: 0% S, 12: F, 13: 0% S, 14: F S, 17: F, 20: S, 23: F H, 26: F, 29: S*2, 32: F S, 35: F*2, 38: S H, 41: F S, 44: 350% F',
  /** Mages with fighters in front of them. */
  coven:
    '0: 0% F, 1 2 3 4: 0% S, 7: F*2 M, 10 12 14 16: 0% S, 19: H F M*2, 22 24 26 28: 0% F, 33: 140% H F*2 M*3, 37 40 43: 0% F',

  /** Three waves, each larger than the one before. The fourth and largest one starts after the base has fallen. */
  knocks:
    '0: 0% F, 1 2 3: 0% S, 6: F S, 9 11 13: 0% F, 18: H F*2 S*2, 24 26 28: 0% F, 31: H*2 F*3 S*3, 38 42 46: 0% F, boss: 0% F*4, end: 65% H*3 F*8 S*7',
  /** A small heavy fighter appears early. A giant one appears after the base has fallen. */
  herald:
    '0: 0% F, 1 2 3: 0% S, 4: 45% H, 8 9: 0% S, 10: F*2 S, 13 15 17: 0% S, 19: F*2 A, 23 26: 0% S, 30: 140% F*2 S*2, 35 40 45: 0% F, boss: 400% H, end: 0% F*7 S*3',
  /** One soldier of each role at a time. After the base has fallen, a giant fighter leads all roles at once. */
  parade:
    '0: 0% F, 1 2 3: 0% S, 5: 130% F, 7 8: 0% F, 10: 130% S, 12 13: 0% F, 15: 130% A, 16 17 18: 0% F, 20: H, 22 24: 0% F, 26: 130% M, 29 32 34: 0% F, 36: 130% F S A H, 41 45: 0% F, ahead: 0% F*2, boss: 400% F, end: 50% F*3 S*2 A*2 H*2 M',
};
export type StageRhythm = keyof typeof stageRhythms;

/**
 * Weak soldiers after the last wave of each rhythm. A player who has lost his army and spent his gold earns new gold
 * with them.
 */
export const stragglers = '50 54 58 62 66 70 74 78 82 86 90 95 100 105 110: 0% F';
