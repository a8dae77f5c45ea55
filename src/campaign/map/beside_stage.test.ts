/*
 * Places the soldier on each stage of the eight maps and compares his rectangle with the numbers
 * of all stages, his own included. Violations are gathered as text, so one run names each bad
 * stage.
 */
import { expect, test } from 'vitest';
import type { Vec2 } from '../../engine/math';
import { soldierPlace } from './beside_stage';
import { mapRoad } from './road';

/** Half the width of a soldier plus half the width of a stage's number. */
const minDistanceX = 44;
const soldierHeight = 88;
const halfNumberHeight = 17;

test('on every stage of every map, the soldier covers no number and is completely on the screen', () => {
  const hidden: string[] = [];
  for (let age = 1; age <= 8; age++) {
    const { stages } = mapRoad(age);
    stages.forEach((stage, i) => {
      const place = soldierPlace(stage, stages);
      const feet = { x: stage.x + place.x, y: stage.y + place.y };
      // With the offset y = 30, his own number ends at 17, below his feet, so it stays visible.
      const covers = ({ x, y }: Vec2) =>
        Math.abs(x - feet.x) < minDistanceX &&
        y + halfNumberHeight > feet.y &&
        y - halfNumberHeight < feet.y + soldierHeight;
      stages.forEach((other, k) => {
        if (covers(other)) hidden.push(`age ${age}: on ${i + 1} he covers ${k + 1}`);
      });
      // `soldierPlace` clamps x only when he stands aside, so this also limits stages with him
      // directly above.
      if (Math.abs(feet.x) > 340) hidden.push(`age ${age}: on ${i + 1} he leaves the screen`);
    });
  }
  expect(hidden).toEqual([]);
});
