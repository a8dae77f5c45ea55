/*
 * Drives the simulator with fixed time steps and counts its frames, first with the local connector
 * and then with the network one, where the test delivers the turns itself.
 */
import { expect, test } from 'vitest';
import { director } from '../../engine/director';
import { sLockstepSimulatorEvent } from './lockstep_event';
import { LockstepSimulator } from './lockstep_simulator';

test('commands run at the start of a turn; a missing turn stops the simulation, and late turns make it faster', () => {
  const simulator = new LockstepSimulator();
  const log: string[] = [];
  let frames = 0;
  simulator.on(sLockstepSimulatorEvent.simulateUpdate, () => frames++);
  simulator.onCommand('move', (to) => log.push(`${to} after ${frames}`));

  simulator.update(0.05);
  simulator.sendCommand('move', 'left');
  // A command without a handler must be skipped without an error.
  simulator.sendCommand('unknown');
  simulator.update(0.04);
  expect(log).toEqual([]);
  simulator.update(0.01);
  // Frames at 0, 16, … 96 ms.
  expect(log).toEqual(['left after 7']);
  for (let i = 0; i < 9; i++) simulator.update(0.1);
  // One second has passed, with frames at 0, 16, … 992 ms.
  expect(frames).toBe(63);

  const results: unknown[] = [];
  director.on(sLockstepSimulatorEvent.completed, (result) => results.push(result));
  simulator.sendComplete('won');
  simulator.sendComplete('lost');
  expect(results).toEqual(['won']);

  simulator.reset(true, 7);
  frames = 0;
  for (let i = 0; i < 9; i++) simulator.update(0.1);
  // Turn 1 hasn't arrived, so time stands still at 0.1 seconds after 7 frames.
  expect(frames).toBe(7);
  for (let turn = 1; turn <= 9; turn++) simulator.recvTurnCommandList(turn, [{ name: 'move', params: turn }]);
  simulator.update(0.1);
  expect(simulator.isFastRunning).toBe(true);
  // Nine waiting turns give speed 5, so time goes from 0.1 to 0.6 seconds. That executes turns 1
  // to 6, the last after the 38 frames from 0 to 592 ms.
  expect(log.at(-1)).toBe('6 after 38');
});
