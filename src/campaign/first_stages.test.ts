/*
 * Plays the opening stages with simulated habits and checks how hard they are.
 */
import { expect, test } from 'vitest';
import { type Habits, players } from '../../balance/habits';
import { playCampaign, type StageReport } from '../../balance/play';

async function play(habits: Habits, lastStage: number): Promise<StageReport[]> {
  const stages: StageReport[] = [];
  await playCampaign(habits, 1, (stage) => stages.push(stage), { lastStage });
  return stages;
}

test('a simple player wins the first ten stages at the first attempt, an idle player at most one stage', async () => {
  // Ten reports with `tries` 1 are needed, so stopping early fails as well as a second attempt.
  expect((await play(players.plain, 10)).map(({ tries }) => tries)).toEqual(Array(10).fill(1));
  expect((await play(players.idle, 3)).length).toBeLessThan(2);
});
