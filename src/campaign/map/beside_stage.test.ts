import { expect, test } from 'vitest';
import type { Vec2 } from '../../engine/math';
import { soldierPlace } from './beside_stage';
import { mapRoad } from './road';

/** Half the width of a soldier's body with half that of a number, and how far he reaches up from his feet. */
const [aside, tall, number] = [44, 88, 17];

test('on every stage of every map the soldier leaves all numbers free, and is whole on the screen', () => {
  const hidden: string[] = [];
  for (let age = 1; age <= 8; age++) {
    const { stages } = mapRoad(age);
    stages.forEach((stage, i) => {
      const place = soldierPlace(stage, stages);
      const feet = { x: stage.x + place.x, y: stage.y + place.y };
      const covers = ({ x, y }: Vec2) =>
        Math.abs(x - feet.x) < aside && y + number > feet.y && y - number < feet.y + tall;
      stages.forEach((other, k) => {
        if (covers(other)) hidden.push(`age ${age}: on ${i + 1} he covers ${k + 1}`);
      });
      if (Math.abs(feet.x) > 340) hidden.push(`age ${age}: on ${i + 1} he leaves the screen`);
    });
  }
  expect(hidden).toEqual([]);
});
