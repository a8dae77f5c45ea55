import { readdirSync, readFileSync } from 'node:fs';
import { transformWithOxc } from 'vite';
import { expect, test } from 'vitest';
import { features } from 'web-features';

const [, chrome, firefox, safari] =
  /Chrome and Edge from version (\d+), Firefox from (\d+), and Safari from ([\d.]+)/.exec(
    readFileSync('README.md', 'utf8'),
  )!;
const oldest = { chrome, firefox, safari };
const targets = Object.entries(oldest).map(([name, version]) => name + version);

const files = readdirSync('dist/assets').filter((file) => file.endsWith('.js'));
const page = [...readFileSync('dist/index.html', 'utf8').matchAll(/<script>(.*?)<\/script>/gs)];
const codes = [
  ...files.map((file) => [file, readFileSync(`dist/assets/${file}`, 'utf8')]),
  ...page.map(([, code]) => ['index.html', code]),
];

test('the oldest supported browsers can parse the code', async () => {
  expect(await tooNew('class Skin { static { Skin.count = 1; } }')).toContain('static');
  for (const [file, code] of codes) expect([file, await tooNew(code)]).toEqual([file, '']);
});

/** Returns the first place where code must be changed for the oldest browsers, or "". */
async function tooNew(code: string): Promise<string> {
  const write = async (target: string | string[]) =>
    (await transformWithOxc(code, 'code.js', { target, sourcemap: false })).code;
  const [now, then] = await Promise.all([write('esnext'), write(targets)]);
  if (now === then) return '';
  const place = [...now].findIndex((letter, i) => letter !== then[i]);
  return now.slice(Math.max(0, place - 50), place + 100);
}

test('the oldest supported browsers have all JavaScript functions that the code calls', () => {
  expect(newFunctions('Promise.withResolvers(); name.isWellFormed()')).toEqual([
    'Promise.withResolvers',
    'String.isWellFormed',
  ]);
  // The game checks whether it exists. Without it, lines of Chinese text may break within words.
  const optional = ['Intl.Segmenter'];
  expect(newFunctions(codes.map(([, code]) => code).join('\n'))).toEqual(optional);
});

/** The called functions that one of the oldest browsers lacks. */
function newFunctions(code: string): string[] {
  const functions = known(/^javascript\.builtins\.(\w+)\.(\w+)$/);
  // Ignores names that the game also defines itself, and names that older functions share.
  const owned = [...code.matchAll(/([\w$]+)\s*(?:\([^()]*\)\s*\{|[=:](?!=))/g)].map(([, name]) => name);
  const usual = new Set([...owned, ...functions.flatMap(([, name, isNew]) => (isNew ? [] : name))]);
  return functions
    .filter(([owner, name, isNew]) => {
      const call = `\\b${owner}\\.${name}\\b${usual.has(name) ? '' : `|\\.${name}\\(`}`;
      return isNew && new RegExp(call).test(code);
    })
    .map(([owner, name]) => `${owner}.${name}`);
}

test('the oldest supported browsers know all CSS properties, if necessary with a prefix', () => {
  const [sheet] = readdirSync('dist/assets').filter((file) => file.endsWith('.css'));
  const css = readFileSync(`dist/assets/${sheet}`, 'utf8');
  const uses = (name: string) => new RegExp(`[{;]${name}:`).test(css);
  const names = known(/^css\.(properties)\.([\w-]+)$/).flatMap(([, name, isNew]) => (isNew ? name : []));
  expect(names).toContain('mask-image');
  // These are supported well enough. The differences (rounded outlines, boxes that can't scroll) don't matter here.
  const partly = ['outline', 'overscroll-behavior'];
  const missing = names.filter((name) => uses(name) && !uses(`-webkit-${name}`) && !partly.includes(name));
  expect(missing).toEqual([]);
});

/** All browser features whose key matches `look`: the two parts of the key, and whether one of the oldest browsers lacks it. */
function known(look: RegExp): [string, string, boolean][] {
  return Object.values(features).flatMap((feature) =>
    Object.entries((feature.kind === 'feature' && feature.status.by_compat_key) || {}).flatMap(
      ([key, { support }]): [string, string, boolean][] => {
        const found = look.exec(key);
        return found ? [[found[1], found[2], isNew(support)]] : [];
      },
    ),
  );
}

function isNew(support: { [browser in keyof typeof oldest]?: string }): boolean {
  const since = (version = 'Infinity') => Number(version.replace('≤', ''));
  return (['chrome', 'firefox', 'safari'] as const).some(
    (name) => since(support[name]) > Number(oldest[name]),
  );
}
