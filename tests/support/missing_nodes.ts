import { afterEach, expect } from 'vitest';

/** Errors that `sGNode` has logged during a test, because a path in a layout is wrong. */
const missingNodes: string[] = [];

const log = console.error;
console.error = (...values) => {
  const line = values.join(' ');
  if (/there is no (node|label) at /.test(line)) missingNodes.push(line);
  log(...values);
};

afterEach(() => {
  expect(missingNodes.splice(0)).toEqual([]);
});
