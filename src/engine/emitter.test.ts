/*
 * Checks which listeners an emit reaches and in which order: listeners push words to a shared log,
 * and `emitted` returns the words of one emit.
 */
import { beforeEach, expect, test } from 'vitest';
import { Emitter } from './emitter';

let hub: Emitter;
let log: string[];
/**
 * Returns a new function on each call, so a test must keep the result to remove it or add it
 * again.
 */
const note = (text: string) => () => log.push(text);
const emitted = () => {
  hub.emit('news');
  // `splice` also empties the log, so the next emit starts afresh.
  return log.splice(0).join(' ');
};

beforeEach(() => {
  hub = new Emitter();
  log = [];
});

test('listeners are called once each, in their order, also when they add or remove others', () => {
  const leaving = note('leaving');
  const late = note('late');
  hub.on('news', () => {
    log.push('first');
    hub.off('news', leaving);
    hub.on('news', late);
  });
  hub.on('news', leaving);
  const twice = note('twice');
  hub.on('news', twice);
  hub.on('news', twice);
  hub.once('news', note('once'));
  expect([emitted(), emitted()]).toEqual(['first twice once', 'first twice late']);
});

test('a listener that was added with `once` and `on` gets all events', () => {
  const both = note('both');
  hub.once('news', both);
  hub.on('news', both);
  hub.once('news', both);
  // `on` makes the waiting `once` entry permanent, and the later `once` doesn't change it back.
  expect([emitted(), emitted()]).toEqual(['both', 'both']);
});

test('`targetOff` removes all listeners of a target, and destroyed targets get no events', () => {
  const owner = {};
  const gone = { isValid: true };
  hub.on('news', note('owner'), owner);
  hub.on('news', note('gone'), gone);
  hub.on('news', note('other'));
  hub.targetOff(owner);
  gone.isValid = false;
  expect(emitted()).toBe('other');
});
