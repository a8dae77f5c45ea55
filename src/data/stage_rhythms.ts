/**
 * How the enemies of a stage come: each with a character that a player would name. Moments in seconds and who comes then,
 * by role: fighters (F), heavy ones (H), shooters (S), those who fly (A) and those who cast (M). "150%" in front are
 * stronger than the stage says; "0%" are the weakest that there are, and pay as well as others. Whoever waits for the
 * fall of the base is announced before.
 *
 * For a new one write a line here, name it in `balance/formations.ts`, and let `npm run campaign -- soldiers` deal it out.
 */
export const stageRhythms = {
  /** They come at a run. Who saves is overrun; who holds out gets his breath back, and then they come again. */
  rush: '0 1 2: 0% S, 3: F*3, 5: F*2 S, 8: F S, 14 16 18 20: 0% F, 23: F*4 S*2, 26: H F*2, 38: F*4 S*3, 41: H*2',
  /** A stroll up to their very gate, past a few stragglers. Then all of them come at once. */
  storm: '0 1 2 4 6 8 10 12 14 16 18: 0% S, 20: F*4 S*2, 22: H*2 S*2, 24: F*3 A*2 M, 42: F*3 S*3 A*2',
  /** Nothing but wings at first. Whoever has only bought shooters then meets those on foot. */
  birds:
    '0 1 2 4: 0% A, 6: A*2, 10: A*2, 14: A*3, 18 20 22: 0% F, 24: F*3 S, 28: H F*2 S, 36: A*4, 38: F*2 S*2',
  /** One who takes a whole army, and a second one who takes more: save for them. */
  giant:
    '0 1 2 4 6: 0% S, 8: 220% H, 12 14 17 20 23 26: 0% F, 28: S*2, 32: 260% H, 35: S*2 M, 38 41 44: 0% S',
  /** One after another, with less and less time in between. */
  quicker:
    '0 1 2 4: 0% S, 6: F, 11: S, 16: F, 20: H, 24: S, 27: F, 30: A, 32: F, 34: S, 36: H, 38: F, 40: S, 41: F, 42: A, 43: F, 44: H, 45: S, 46: F, 47: S',
  /** An honest fight on the ground, until the sky is full. */
  overhead:
    '0 1 2 4: 0% S, 6: F*2, 9: F S, 13: H F, 17: F*2 S, 21 23 25: 0% S, 27: A*4, 30: A*3, 40: A*5, 43: A*2',
  /** On foot and through the air at the same time, each time with more. */
  pincer:
    '0 1 2 4: 0% S, 7: F*2 A*2, 13 15 17: 0% F, 19: F*2 S A*3, 27 29: 0% S, 31: H F*2 A*3, 43: H*2 S*2 A*4',
  /** A crowd of nobodies, good for a skill and some gold. The few behind them are those that count. */
  decoy:
    '0 1 2: 0% S, 4: 0% F*4 S*2, 9: 150% F S, 18: 0% F*5 S*3, 23: 170% F*2 S, 33: 0% F*6 S*3, 38: 190% F*2 S H',
  /** Shields in a row, bolts from behind them. It comes slowly, and it comes whole. */
  wall: '0 1 2 4: 0% S, 6: H*2, 8: S*3 M, 18 20 22 24: 0% F, 26: H*3, 28: S*4 M, 40 42: 0% S, 44: H*2 S*2',
  /** Each wave is twice the last one, and in between the lane is empty. */
  tide: '0 1 2: 0% S, 5: F S, 10 11: 0% F, 14: F*2 S*2, 21 22: 0% S, 25: F*3 S*2 H, 33 34: 0% F, 38: F*4 S*4 H*2',
  /** Champions, one at a time, the better ones later. */
  duels:
    '0 1 2 4: 0% S, 6: 130% F, 11 13: 0% S, 15: 160% S, 20 22: 0% F, 24: 190% H, 30 32: 0% S, 34: 220% F, 41 43: 0% F, 45: 250% H',
  /** Shooters and nobody in front of them: run, or be shot. */
  hunters: '0 1 2 4: 0% F, 7: S*2, 12: S*2, 17: H S*2, 22 23: 0% S, 25: S*3, 30: S*3, 36: H S*4, 44: S*3',
  /** In step, without a pause from the first to the last. */
  march:
    '0 1 2: 0% S, 5: F, 8: S, 11: F, 14: F S, 17: F, 20: S, 23: F H, 26: F, 29: S, 32: F S, 35: F, 38: S, 41: F H, 44: F, 47: S',
  /** Those who cast come in company. Each moment that they live costs. */
  coven: '0 1 2 4 6: 0% S, 8: F*2 M*2, 15 17 19: 0% F, 21: H M*3, 28 30 32: 0% S, 34: H*2 F*2 M*3',

  /** Three knocks at the door, each by more of them. The fourth comes when the base has fallen. */
  knocks:
    '0 1 2: 0% S, 6: H F S, 12 14 16: 0% F, 18: H F*2 S*2, 25 27 29: 0% S, 31: H*2 F*2 S*3, end: 150% H*2 F*3 S*3',
  /** A small one walks ahead. Behind the base waits his father. */
  herald:
    '0 1 2: 0% S, 4: 60% H, 10: F*2 S, 15 17: 0% F, 19: F*2 A*2, 26 28: 0% F, 30: F*3 S*3, end: 300% H F*2 S*2',
  /** One of each kind shows himself. In the end they come together. */
  parade:
    '0 1 2: 0% S, 5: 130% F, 10: 130% S, 15: 130% A, 20: 130% H, 25: 130% M, 29 31 33: 0% F, 35: F S A H M, end: 120% F*2 S*2 A*2 H*2 M',
};
export type StageRhythm = keyof typeof stageRhythms;
