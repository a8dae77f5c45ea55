/*
 * Checks the assembled figures as plain data, without drawing them: soldiers have their
 * animations, and packing survives a trip through JSON.
 */
import { expect, test } from 'vitest';
import { openLibrary, packLibrary } from '../../src/engine/figure/figure_library';
import sets from './index';

/**
 * Merges the bundles by path; of two equal paths, the later set's entry stays.
 */
const figures = Object.assign({}, ...sets.map((set) => set.figures)) as (typeof sets)[0]['figures'];
const pictures = Object.assign({}, ...sets.map((set) => set.pictures)) as (typeof sets)[0]['pictures'];

test('every soldier can stand, walk, attack and die, and hits once in an attack', () => {
  const soldiers = Object.entries(figures).filter(([path]) => path.startsWith('spine/soldier/'));
  expect(soldiers).not.toEqual([]);
  const incomplete = soldiers.filter(([, { animations }]) => {
    const hits = animations.attack?.events?.filter((event) => event.name === 'hit') ?? [];
    const complete = animations.idle && animations.move && animations.death;
    // Without an attack, hits is empty, so the length check ends the expression before the
    // duration is read.
    return !complete || hits.length !== 1 || hits[0]!.time >= animations.attack!.duration;
  });
  expect(incomplete.map(([path]) => path)).toEqual([]);
});

test('every part has a picture, and packed figures are unpacked without a change', () => {
  const missing = Object.values(figures).flatMap((figure) =>
    figure.pictures.filter((p) => !pictures[p.frame]),
  );
  expect(missing).toEqual([]);
  // JSON drops undefined fields and turns -0 into 0, so the expected side takes the same trip.
  expect(openLibrary(JSON.parse(JSON.stringify(packLibrary(figures))))).toEqual(
    JSON.parse(JSON.stringify(figures)),
  );
});
