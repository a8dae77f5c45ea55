/** A figure that flies in the background of a battle. */
export interface Flight {
  /** Name in the folder "spine/sky". */
  figure: string;
  /** Start position, 0 to 1 of the path. Use different values, so that the sky is never empty. */
  x: number;
  /** Height above the lane. The progress line is at 530 or, on a long phone, higher. */
  y: number;
  /** Units per second. A negative speed moves it to the left. */
  speed: number;
  scale?: number;
}

const row = (figure: string, speed: number, places: [x: number, y: number, scale?: number][]): Flight[] =>
  places.map(([x, y, scale]) => ({ figure, speed, x, y, scale }));

/**
 * Key: name of the background. At least two flights of each have the same speed and are far apart, so that one of them is
 * always visible.
 */
export const skies: Record<string, Flight[]> = {
  age1: [
    ...row('pterosaur', -34, [
      [0.1, 455, 1.4],
      [0.6, 385, 0.9],
    ]),
    ...row('smoke_signal', 0, [[0.42, 235]]),
  ],
  age2: [
    ...row('goose', -38, [
      [0, 470, 1.2],
      [0.12, 500, 1.1],
      [0.13, 436, 1.1],
    ]),
    ...row('goose', -38, [
      [0.5, 370, 0.8],
      [0.6, 392, 0.8],
    ]),
  ],
  age3: [
    ...row('crane', -28, [
      [0, 470, 1.2],
      [0.14, 430],
    ]),
    ...row('kite', -28, [[0.55, 410]]),
  ],
  age4: [
    ...row('dragon', -34, [[0.05, 450, 1.2]]),
    ...row('dove', -34, [
      [0.5, 390, 1.2],
      [0.59, 420],
      [0.68, 384],
    ]),
  ],
  age5: [
    ...row('balloon_red', -8, [[0.1, 400]]),
    ...row('balloon_blue', -8, [[0.6, 370, 0.65]]),
    ...row('dove', -30, [[0.8, 480]]),
  ],
  age6: [
    ...row('balloon_blue', 7, [[0.05, 390, 0.9]]),
    ...row('balloon_red', 7, [[0.55, 430, 0.5]]),
    ...row('plane', -60, [[0.3, 490]]),
  ],
  age7: [
    ...row('satellite', -12, [
      [0.1, 450],
      [0.6, 390, 0.65],
    ]),
    ...row('goose', -36, [[0.8, 505]]),
  ],
  // Mars.
  age11: [
    ...row('saucer', -30, [
      [0.05, 440, 1.1],
      [0.55, 380, 0.6],
    ]),
    ...row('satellite', 10, [[0.75, 480, 0.8]]),
  ],
  // The towers, the two dungeons, the arena and the New Year battle.
  age8: row('crane', -28, [
    [0, 460, 1.2],
    [0.4, 400, 0.8],
    [0.7, 490, 0.7],
  ]),
  age9: row('bat', -46, [
    [0, 450, 1.3],
    [0.3, 390],
    [0.65, 480, 1.1],
  ]),
  age10: row('bat', 42, [
    [0, 460, 1.3],
    [0.35, 400],
    [0.7, 490, 1.1],
  ]),
  age12: [...row('balloon_red', -8, [[0.1, 410, 0.9]]), ...row('balloon_blue', -8, [[0.6, 440, 0.7]])],
  age13: row('lantern', 6, [
    [0, 430],
    [0.25, 490, 0.7],
    [0.5, 400, 0.8],
    [0.75, 470, 0.9],
  ]),
};
