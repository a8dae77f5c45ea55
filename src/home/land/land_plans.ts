import type { Vec2 } from '../../engine/math';

/** Layout of the home map in one age, at the design's height. Positions are relative to the middle of the screen. */
export interface LandPlan {
  /** Positions of the buildings' feet, in the order of the types. */
  places: Vec2[];
  /** Roads that are painted on the ground. People walk on the first two. */
  ways: Vec2[][];
}

const points = (...list: [number, number][]): Vec2[] => list.map(([x, y]) => ({ x, y }));

const columns = [-238, 0, 238];
const rows = [230, -39, -308];

/**
 * Nine places in three rows. `order` is the place of each type, 0 to 8 from the upper left. `shifts` moves each column
 * up or down. Below -8, the quest bar would cover a part of the lowest button's touch area.
 */
function nine(order: number[], shifts: [number, number, number]): Vec2[] {
  return order.map((place) => ({
    x: columns[place % 3],
    y: rows[Math.floor(place / 3)] + shifts[place % 3],
  }));
}

/** Distance from a row up to its road. The road is behind the buildings, so that people do not walk through their texts. */
const roadOffset = 34;
const street = (row: number, bend = 0): Vec2[] =>
  points(
    [-400, rows[row] + roadOffset + bend],
    [-119, rows[row] + roadOffset - bend],
    [119, rows[row] + roadOffset + bend],
    [400, rows[row] + roadOffset - bend],
  );

/** Corners of a road as [gap, row]. Gap -2 and 2 are the edges, -1 and 1 the gaps beside the middle column. */
const corners = (...list: [number, number][]): Vec2[] =>
  list.map(([gap, row]) => ({ x: [-400, -119, 0, 119, 400][gap + 2], y: rows[row] + roadOffset }));

/** A straight road below a row of buildings, behind their texts. */
const crossStreet = (row: number): Vec2[] => points([-400, rows[row] - 57], [400, rows[row] - 57]);

export const landPlans: Record<number, LandPlan> = {
  1: {
    places: points([-170, 130], [160, -70], [-150, -290]),
    ways: [
      points([-400, 96], [-60, 60], [40, 70], [300, 60], [400, 20]),
      points([-400, -120], [-100, -150], [40, -190], [190, -250], [400, -280]),
    ],
  },
  2: {
    places: points([-238, 160], [0, 110], [238, 160], [-238, -225], [0, -275], [238, -225]),
    ways: [
      points([-400, 200], [-119, 160], [119, 160], [400, 200]),
      points([-400, -180], [-119, -226], [119, -226], [400, -180]),
    ],
  },
  3: {
    places: nine([0, 1, 2, 3, 4, 5, 6, 7, 8], [8, -8, 8]),
    ways: [street(0, 8), street(1, -8), street(2, 8)],
  },
  // The castle is in the middle, the other buildings around it.
  4: {
    places: nine([4, 0, 1, 2, 5, 8, 7, 6, 3], [-8, 8, -8]),
    ways: [
      corners([-2, 1], [-1, 1], [-1, 0], [1, 0], [1, 1], [2, 1]),
      corners([-1, 1], [-1, 2], [1, 2], [1, 1]),
    ],
  },
  // Rails run through the town, and the buildings are beside them.
  5: {
    places: nine([0, 1, 2, 5, 4, 3, 6, 7, 8], [8, 0, -8]),
    ways: [
      corners([-2, 0], [1, 0], [1, 1], [-1, 1], [-1, 2], [2, 2]),
      corners([2, 1], [1, 1], [1, 0], [2, 0]),
    ],
  },
  // Lawns between streets and avenues.
  6: {
    places: nine([1, 0, 3, 6, 7, 8, 5, 2, 4], [0, 0, 0]),
    ways: [
      corners([-1, 0], [-1, 1], [-1, 2]),
      corners([1, 0], [1, 1], [1, 2]),
      ...[-119, 119].flatMap((x) => [
        points([x, rows[0] + roadOffset], [x, 300]),
        points([x, rows[2] + roadOffset], [x, -820]),
      ]),
      ...[0, 1, 2].map(crossStreet),
    ],
  },
  7: {
    places: nine([4, 1, 2, 5, 8, 7, 6, 3, 0], [-8, 8, -8]),
    ways: [street(0, 8), street(1, -8), street(2, 8)],
  },
  8: {
    places: nine([7, 6, 8, 3, 4, 5, 0, 1, 2], [-8, 0, 8]),
    ways: [street(0, 8), street(1, 8), street(2, 8)],
  },
};
