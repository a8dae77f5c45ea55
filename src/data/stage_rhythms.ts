/**
 * How the enemies of a stage come: each with a character that a player would name. Moments in seconds and who comes then,
 * by role: fighters (F), heavy ones (H), shooters (S), those who fly (A) and those who cast (M). "150%" in front are
 * stronger than the stage says; "0%" are the weakest that there are, and pay as well as others. Those of "end" wait for the
 * fall of the base, and their "boss" walks ahead of them.
 *
 * For a new one write a line here, name it in `balance/formations.ts`, and let `npm run campaign -- soldiers` deal it out.
 */
export const stageRhythms = {
  /** They come at a run. Who saves is overrun; who holds out gets his breath back, and then they come again. */
  rush: '0: 0% F, 1 2: 0% S, 3 5: 0% F*3, 8: F*3 S, 10 12 14 16 18 20: 0% S, 23: F*4 S*2, 26: H F*2, 30 32: 0% F, 36: F*4 S*3, 39: H*2 F*2',
  /** A stroll up to their very gate, past a few stragglers. Then all of them come at once. */
  storm:
    '0: 0% F, 1 2 3 4: 0% S, 6 8 10 12 14 16: 0% F, 20: F*4 S*2, 22: H*2 S*2, 24: F*3 A*2 M, 29 31: 0% F, 33: F*3 S*3 A*2, 40: H*2 S*2',
  /** Hardly anything but wings at first, and then some on foot. When the sky is clear, their mother comes. */
  birds:
    '0: 0% F, 1 2 3: 0% A, 4: 0% S, 6: 130% A*2, 8 9 11 13: 0% F, 15: 180% A*3, 18 20 22: 0% F, 24: F*3 S, 27: 0% F, 30: 350% A, 33 35 37: 0% F, 39: H F*3 S*2, 41: 180% A*2, 46 51 56 61: 0% F',
  /** One who takes a whole army, and a second one who takes more: save for them. */
  giant:
    '0: 0% F, 1 2 3 4 5: 0% S, 8: 160% H, 10 12 14 16 19 22: 0% S, 24: S*2, 28: 200% H, 31: F*2 S*2, 35 37: 0% S, 40: 200% H, 42: 200% H, 44: S*3 M',
  /** One after another, with less and less time in between. */
  quicker:
    '0: 0% F, 1 2 3 4: 0% S, 6: F, 8 9: 0% S, 11: S, 13 14: 0% S, 16: F, 20: H, 24: S, 27: F, 30: A, 32: F, 34: S, 36: H, 37: F, 38: S, 39: F, 40: A, 41: F*2, 42: H, 43: S*2, 44: F*2, 45: S*2',
  /** An honest fight on the ground, until the sky is full. */
  overhead:
    '0: 0% F, 1 2 3 4: 0% S, 6: F*2, 8 9: 0% S, 11: F S, 13: 0% S, 15: H F, 19: F*2 S, 21 23 25: 0% S, 27: A*4, 30: A*3 F, 35: A*4, 38: A*3 H',
  /** On foot and through the air at the same time, each time with more. */
  pincer:
    '0: 0% F, 1 2 3 4 5 6: 0% S, 8: F A, 10 12 14: 0% S, 17: F*2 S A*2, 19 21 23: 0% F, 26: H F*2 A*3, 28 30 32: 0% F, 36: H*2 S*2 A*4',
  /** A crowd of nobodies, good for a skill and some gold. The few behind them are those that count. */
  decoy:
    '0: 0% F, 1 2 3: 0% S, 4: 0% F*3 S*3, 9: F*2 S, 12: 0% S, 18: 0% F*5 S*3, 23: 120% F*3 S*2, 32: 0% F*6 S*3, 38: 140% F*3 S*3 H*2',
  /** Shields in a row, bolts from behind them. It comes slowly, and it comes whole. */
  wall: '0: 0% F, 1 2 3 4: 0% S, 5: 0% F, 6: 70% H, 8: S*2, 9 11 13 15: 0% F, 19: H*3, 21: S*4, 24 26 28 30: 0% F, 33: H*4, 35: S*4 M*2',
  /** Each wave is twice the last one, and in between the lane is empty. */
  tide: '0: 0% F, 1 2 3: 0% S, 4 5: 0% F, 7: 60% F S, 9 10 11: 0% F, 15: 70% F*2 S*2, 20 21 22: 0% F, 26: 80% F*4 S*3 H, 33 34 35: 0% F, 40: F*6 S*5 H*3',
  /** Champions, one at a time, the better ones later. */
  duels:
    '0: 0% F, 1 2 3 4 5 6: 0% S, 8: 110% F, 10 12 13: 0% F, 15: 140% S, 17 19 21: 0% F, 22: 160% H, 24: S, 25 27 29: 0% F, 31: 180% F, 33: F S, 37 38: 0% S, 41: 200% H, 43: 200% F, 45: S*2',
  /** Shooters and nobody in front of them: run, or be shot. */
  hunters:
    '0 1: 0% F, 2 3 4 5: 0% S, 6: S*2, 8 9 10 11: 0% S, 13: S*2, 16 17: 0% S, 19: H S*2, 25: S*3, 31: S*4, 37: H S*4, 44: S*4',
  /** In step, without a pause from the first to the last. */
  march:
    '0: 0% F, 1 2 3 4 5 6: 0% S, 7: F, 8: 0% S, 9: S, 10: 0% S, 12: F, 13: 0% S, 14: F S, 17: F, 20: S, 23: F H, 26: F, 29: S*2, 32: F S, 35: F*2, 38: S H, 41: F*2, 44: S*2 H',
  /** Those who cast come in company. Each moment that they live costs. */
  coven:
    '0: 0% F, 1 2 3 4: 0% S, 7: F*2 M, 10 12 14 16: 0% S, 19: H F*2 M*2, 22 24 26 28 30: 0% F, 33: H*2 F*3 S*2 M*3',

  /** Three knocks at the door, each by more of them. The fourth comes when the base has fallen. */
  knocks:
    '0: 0% F, 1 2 3: 0% S, 6: F S, 9 11 13: 0% F, 18: H F*2 S*2, 24 26 28: 0% F, 31: H*2 F*3 S*3, end: 65% H*3 F*9 S*8',
  /** A small one walks ahead. Behind the base waits his father. */
  herald:
    '0: 0% F, 1 2 3: 0% S, 4: 60% H, 8 9: 0% S, 10: F*2 S, 13 15 17: 0% S, 19: F*2 A*2, 26 28: 0% S, 30: F*3 S*3, boss: 350% H, end: 60% F*6 S*6',
  /** One of each kind shows himself. In the end they come together. */
  parade:
    '0: 0% F, 1 2 3: 0% S, 5: 120% F, 7 8: 0% F, 10: 120% S, 12 13: 0% F, 15: 120% A, 16 17 18: 0% F, 20: H, 22 24: 0% F, 25: 120% M, 27: F S, 29 31 33: 0% F, 35: F*2 S*2 A H M, end: 60% F*5 S*5 A*4 H*3 M',
};
export type StageRhythm = keyof typeof stageRhythms;
