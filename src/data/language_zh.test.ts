/*
 * Checks the merged Chinese texts from two sides: a key that the source code uses must exist, and
 * a key may stand in one text file only.
 */
import { expect, it } from 'vitest';
import { texts } from './language_zh';

/**
 * Matches whole comment lines; a comment behind code stays in the searched source.
 */
const comments = /^\s*(\/\/|\/?\*).*/gm;
const files = /\.(jpg|png|json)$/;

const tables = import.meta.glob<Record<string, string>>('./texts/*.ts', { eager: true, import: 'default' });
const sources = import.meta.glob<string>(
  ['/src/**/*.ts', '!/src/**/*.test.ts', '!/src/data/texts/*', '!/src/data/language_*.ts'],
  {
    eager: true,
    query: '?raw',
    import: 'default',
  },
);

it('has a text for every key in code, tables and layouts', () => {
  const groups = new Set(Object.keys(texts).map((key) => key.split('.')[0]));
  // A quoted word counts only if its group is known, but a literal in `i18n.t` counts with any
  // group.
  const keysOf = (source: string) => [
    ...[...source.matchAll(/'((\w+)\.\w+)'/g)].flatMap(([, key, group]) => (groups.has(group) ? [key] : [])),
    ...[...source.matchAll(/\bi18n\.t\(\s*'([^']+)'/g)].map(([, key]) => key),
  ];
  const missing = Object.entries(sources).flatMap(([file, source]) =>
    keysOf(source.replace(comments, ''))
      .filter((key) => !(key in texts) && !files.test(key))
      .map((key) => `${key} (${file})`),
  );
  expect([...new Set(missing)]).toEqual([]);
});

it('has each key in one file only', () => {
  const keys = Object.values(tables).flatMap((table) => Object.keys(table));
  // `Object.assign` would silently keep the last of two equal keys.
  expect(keys.filter((key, i) => keys.indexOf(key) !== i)).toEqual([]);
});
