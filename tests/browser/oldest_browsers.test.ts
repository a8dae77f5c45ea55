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

test('the oldest browsers that the game is made for understand its code', async () => {
  expect(await tooNew('class Skin { static { Skin.count = 1; } }')).toContain('static');
  for (const [file, code] of codes) expect([file, await tooNew(code)]).toEqual([file, '']);
});

/** Where code must be written in another way for the oldest browsers; nothing when it need not. */
async function tooNew(code: string): Promise<string> {
  const write = async (target: string | string[]) =>
    (await transformWithOxc(code, 'code.js', { target, sourcemap: false })).code;
  const [now, then] = await Promise.all([write('esnext'), write(targets)]);
  if (now === then) return '';
  const place = [...now].findIndex((letter, i) => letter !== then[i]);
  return now.slice(Math.max(0, place - 50), place + 100);
}

test('they have the functions of JavaScript that it calls', () => {
  expect(newFunctions('Promise.withResolvers(); name.isWellFormed()')).toEqual([
    'Promise.withResolvers',
    'String.isWellFormed',
  ]);
  // Looked for before it is used: without it, Chinese breaks within words.
  const optional = ['Intl.Segmenter'];
  expect(newFunctions(codes.map(([, code]) => code).join('\n'))).toEqual(optional);
});

/** What JavaScript itself has by now, and one of the oldest browsers has not. */
function newFunctions(code: string): string[] {
  const functions = known(/^javascript\.builtins\.(\w+)\.(\w+)$/);
  // A name that the game gives to something of its own tells nothing, nor one that older things have too.
  const owned = [...code.matchAll(/([\w$]+)\s*(?:\([^()]*\)\s*\{|[=:](?!=))/g)].map(([, name]) => name);
  const usual = new Set([...owned, ...functions.flatMap(([, name, isNew]) => (isNew ? [] : name))]);
  return functions
    .filter(([owner, name, isNew]) => {
      const call = `\\b${owner}\\.${name}\\b${usual.has(name) ? '' : `|\\.${name}\\(`}`;
      return isNew && new RegExp(call).test(code);
    })
    .map(([owner, name]) => `${owner}.${name}`);
}

test('they know the properties of its style sheet, if need be with a prefix', () => {
  const [sheet] = readdirSync('dist/assets').filter((file) => file.endsWith('.css'));
  const css = readFileSync(`dist/assets/${sheet}`, 'utf8');
  const uses = (name: string) => new RegExp(`[{;]${name}:`).test(css);
  const names = known(/^css\.(properties)\.([\w-]+)$/).flatMap(([, name, isNew]) => (isNew ? name : []));
  expect(names).toContain('mask-image');
  // They know these well enough: an outline had no round corners, and boxes that cannot scroll had no say.
  const partly = ['outline', 'overscroll-behavior'];
  const missing = names.filter((name) => uses(name) && !uses(`-webkit-${name}`) && !partly.includes(name));
  expect(missing).toEqual([]);
});

/** All that browsers have by now and whose key looks so: its two parts, and whether one of the oldest lacks it. */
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
