/*
 * Checks the base conversion, the expansion of asset ids and the order of calls in the state
 * machine.
 */
import { expect, test } from 'vitest';
import { sGBaseX } from './g_base_x';
import { GFSM, GFSMState } from './g_fsm';
import { sGGTool } from './gtool';

test('texts are encoded in other bases, and short asset ids are expanded', () => {
  // 'A' is 65 = 2 * 32 + 1, and the base 32 alphabet starts at '1', so the digits are '3' and '2'.
  expect([sGBaseX.encode('A'), sGBaseX.encode('hello', 58), sGBaseX.encode('\0\0', 16)]).toEqual([
    '32',
    'Cn8eVZg',
    '00',
  ]);
  // '0' isn't in the base 32 alphabet, so the last result is empty.
  expect([sGBaseX.decode('32'), sGBaseX.decode('Cn8eVZg', 58), sGBaseX.decode('0')]).toEqual([
    'A',
    'hello',
    '',
  ]);
  // The first two characters stay. Each later pair gives three digits: 'ZV' is 25 * 64 + 21 =
  // 1621, or 655 in hexadecimal.
  expect(sGGTool.fileName('00ZV7iVwlGV7Lhu9LBlXt6')).toBe('00655ee2-5709-4657-b2e1-bbd2c1957b7a');
});

test('a state machine returns to the previous state only once', () => {
  const calls: string[] = [];
  class State extends GFSMState {
    constructor(private readonly name: string) {
      super();
    }
    override onEnter = () => calls.push(`enter ${this.name}`);
    override onExit = () => calls.push(`exit ${this.name}`);
  }
  const machine = new GFSM();
  const a = new State('a');
  // Without a state this adds no time, so the time below is 1 and not 2.
  machine.update(null, 1);
  machine.changeState(null, a);
  machine.update(null, 1);
  expect(machine.currentStatePassTime).toBe(1);
  machine.changeState(null, new State('b'), () => calls.push('callback'));
  machine.revertToPreviousState(null);
  // Does nothing, because the first return has cleared `previousState`.
  machine.revertToPreviousState(null);
  expect(calls).toEqual(['enter a', 'exit a', 'callback', 'enter b', 'exit b', 'enter a']);
  expect([machine.currentState, machine.previousState]).toEqual([a, null]);
});
