/*
 * Checks the geometry helpers and the visibility calculation with small shapes whose results can
 * be worked out by hand. Several expected values depend on `fixNumber`, which rounds down to three
 * decimals.
 */
import { expect, test } from 'vitest';
import { sGGeometry } from './g_geometry';
import { TwoDimensionVisibility as visibility } from './two_dimension_visibility';

const square = [
  { x: 0, y: 0 },
  { x: 10, y: 0 },
  { x: 10, y: 10 },
  { x: 0, y: 10 },
];
/**
 * A square with sides of 5 and its lowest corner at (dx, 2). With dx = 8 it spans x from 8 to 13,
 * so it crosses the side x = 10 of `square` at y = 2 and y = 7.
 */
const moved = (dx: number) => square.map(({ x, y }) => ({ x: x / 2 + dx, y: y / 2 + 2 }));

test('directions are converted to sector numbers', () => {
  const sectors = [
    [1, 0],
    [0, 1],
    [-1, 0],
    [0, -1],
    [1, -0.0001],
  ].map(([x, y]) => sGGeometry.convertDirNumber({ x, y }, 90));
  // Straight up is still sector 0: π/2 is rounded down to 1.57, which is about 89.95 degrees. The
  // last direction is just below 360 degrees, so it falls in sector 3.
  expect(sectors).toEqual([0, 0, 1, 2, 3]);
});

test('polygons and circles are checked for intersections', () => {
  expect(sGGeometry.getCrossPointsPolygonPolygon(square, moved(8))).toEqual([
    { x: 10, y: 2 },
    { x: 10, y: 7 },
  ]);
  expect([2, 8, 20].map((dx) => sGGeometry.polygonInPolygon(moved(dx), square))).toEqual([2, 1, 0]);
  const rectangle = { x: 2, y: 0, width: 10, height: 10 };
  const overlaps = [2, 2.5].map((radius) =>
    sGGeometry.cirleIntersectionPolygon({ x: 0, y: 5 }, radius, rectangle),
  );
  // The rectangle starts 2 to the right of the center, so a radius of 2 only touches it.
  expect(overlaps).toEqual([false, true]);
  // The -0.001 is a tiny negative rounding error of the cosine, rounded down.
  expect(sGGeometry.calculateCircle({ x: 0, y: 0 }, { x: 10, y: 5 }, 4)).toEqual([
    { x: 10, y: 0 },
    { x: 0, y: 5 },
    { x: -10, y: 0 },
    { x: -0.001, y: -5 },
  ]);
});

test('a light reaches the walls, and a block that covers some of them', () => {
  const room = new visibility.Room(0, 0, 100, 100);
  const light = new visibility.Point(50, 50);
  const empty = visibility.calculateVisibility(room, [], [], light);
  expect([empty.triPts.length, empty.objs]).toEqual([4, {}]);

  const block = new visibility.Block(70, 40, 10, 20, 'block');
  const { triPts, objs } = visibility.calculateVisibility(room, [block], [], light);
  const rounded = triPts.map((pair) => pair.map(({ x, y }) => `${Math.round(x)},${Math.round(y)}`).join(' '));
  expect(objs).toEqual({ block: 'block' });
  // The rays past the block's left corners fall or rise by 10 for every 20 to the right, so they
  // meet the wall x = 100 at y = 25 and y = 75. The wall between is in shadow.
  expect(rounded).toEqual(expect.arrayContaining(['70,40 70,60', '100,0 100,25', '100,75 100,100']));
});
