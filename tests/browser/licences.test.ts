/*
 * Fetches the notices served with the built game, and compares the packages in their headings with
 * CREDITS.md.
 */
import { readFileSync } from 'node:fs';
import { expect, inject, test } from 'vitest';

test('the built game includes its licences, and the credits name every package in it', async () => {
  const notices = await (await fetch(`${inject('address')}licences.txt`)).text();
  for (const words of ['Microsoft Corporation', 'SIL OPEN FONT LICENSE', 'The authors of this game'])
    expect(notices).toContain(words);
  // A heading such as "## pixi.js - 8" yields "pixi.js".
  const packages = [...notices.matchAll(/^## (\S+) - \d/gm)].map(([, name]) => name);
  // Without this, an empty list would pass the last check.
  expect(packages).toContain('pixi.js');
  const credits = readFileSync('CREDITS.md', 'utf8');
  expect(packages.filter((name) => !credits.includes(`\`${name}\``))).toEqual([]);
});
