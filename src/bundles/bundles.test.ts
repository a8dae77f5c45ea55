/*
 * Creates the prefabs of the three bundles once, without a screen, and then checks the finished
 * node trees for missing texts, pictures, guide nodes and age components. The tests share these
 * trees. Each test collects its offenders and compares the list with the expected one, so that a
 * failure names all of them at once.
 */
import { beforeAll, expect, test } from 'vitest';
import { sGuideStepxConfig } from '../data/guide_stepx_config';
import { texts } from '../data/language_zh';
import { assets, type Bundle, instantiate, Prefab } from '../engine/assets';
import { Sprite } from '../engine/components';
import { frames } from '../engine/frames';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import type { Node } from '../engine/node';
import { AgeSprite } from '../ui/age_sprite';
import { GGlobalNode } from '../ui/g_global_node';
import { changesWithAge, WearsAge } from '../ui/kit/age_set';
import { LocalizedLabel } from '../ui/widgets/localized_label';
import { registerBundles } from '.';

/**
 * The node tree of each prefab path, or the error that stopped it. Only the first test reports
 * errors; the others skip those entries.
 */
const made = new Map<string, Node | Error>();

beforeAll(async () => {
  setHost(new HeadlessHost());
  registerBundles();
  for (const name of ['resources', 'login', 'game']) {
    // The error is dropped: without a bundle, the next line throws and the whole setup fails.
    const bundle = await new Promise<Bundle>((done) => assets.loadBundle(name, (_error, b) => done(b!)));
    for (const path of bundle.paths('prefabs')) made.set(path, make(bundle, path));
  }
});

/**
 * Relies on load calling back before it returns. A later callback would come too late, and the
 * result would stay "not loaded".
 */
function make(bundle: Bundle, path: string): Node | Error {
  let result: Node | Error = new Error('not loaded');
  bundle.load(path, Prefab, (error, prefab) => {
    try {
      result = prefab ? instantiate(prefab) : error!;
    } catch (thrown) {
      result = thrown as Error;
    }
  });
  return result;
}

test('every layout can be created', () => {
  const broken = [...made].filter(([, result]) => result instanceof Error);
  expect(broken.map(([path, error]) => `${path}: ${(error as Error).stack}`)).toEqual([]);
});

test('every text in a layout exists', () => {
  const missing = new Set<string>();
  for (const [path, root] of made) {
    if (root instanceof Error) continue;
    for (const { textKey } of root.getComponentsInChildren(LocalizedLabel)) {
      // Labels without a key are skipped, as they have no text to look up.
      if (textKey && !texts[textKey]) missing.add(`${textKey} (${path})`);
    }
  }
  expect([...missing]).toEqual([]);
});

test('every picture in a layout exists', () => {
  const missing = new Set<string>();
  for (const [path, root] of made) {
    if (root instanceof Error) continue;
    for (const { frame } of root.getComponentsInChildren(Sprite)) {
      if (frame && !frames.find(frame)) missing.add(`${frame} (${path})`);
    }
  }
  expect([...missing]).toEqual([]);
});

test('every node of a guide step is registered under its name', () => {
  const names = new Set<string>();
  for (const root of made.values()) {
    if (root instanceof Error) continue;
    for (const part of root.getComponentsInChildren(GGlobalNode)) {
      // A part can name another node as its target; otherwise its own node counts. The name has
      // the form "root.node".
      names.add(`${part.rootNode?.name}.${(part.guideNode ?? part.node).name}`);
    }
  }
  // Soldier buttons, buildings and cards get the numbers in their names at run time.
  const withoutNumbers = (name: string) => name.replace(/\d+(?=\.)/, '').replace(/(icon)\d+$/, '$1');
  const steps = Object.values(sGuideStepxConfig.config).flat();
  // A name passes as it stands or without its numbers: "a12.icon3" becomes "a.icon".
  const missing = steps
    .flatMap(({ displayNode, clickNode }) => [displayNode, clickNode])
    .filter((name) => name && !names.has(name) && !names.has(withoutNumbers(name)));
  // The one accepted exception. The comparison is exact, so the test also fails once this name is
  // registered.
  const namedWhenShown = 'card_small0.touch';
  expect([...new Set(missing)]).toEqual([namedWhenShown]);
});

test('every sprite whose picture depends on the age has an AgeSprite component', () => {
  const plain = new Set<string>();
  for (const [path, root] of made) {
    if (root instanceof Error) continue;
    for (const sprite of root.getComponentsInChildren(Sprite)) {
      if (changesWithAge(sprite.frame) && !sprite.getComponent(AgeSprite))
        plain.add(`${sprite.frame} (${path})`);
    }
  }
  expect([...plain]).toEqual([]);
});

test('from age 2 on, sprites with a picture for each age look different in each age', () => {
  const alike = new Set<string>();
  for (const [path, root] of made) {
    if (root instanceof Error) continue;
    for (const part of root.getComponentsInChildren(WearsAge)) {
      const sprite = part.getComponent(Sprite)!;
      // A fixed picture doesn't come from the age, so there is nothing to compare.
      if (sprite.frame) continue;
      // This changes the shared trees: each sprite keeps the picture of the last age. Tests that
      // read the original pictures have to run earlier.
      const looks = [1, 3, 4, 5, 6, 7, 8].map((age) => {
        part.updateSprite(age);
        return frames.find(sprite.frame);
      });
      // Two ages with the same frame make the set smaller than the list.
      if (new Set(looks).size < looks.length) alike.add(`${part.first} (${path})`);
    }
  }
  expect([...alike]).toEqual([]);
});
