/*
 * Checks loading, cancelling and releasing assets through `GRes`, and the pictures, pooled nodes
 * and figures that `sGNode` shows with them. Downloads don't finish by themselves: the host's load
 * function leaves a callback in `arrivals`, and `arrive` calls it, so a test decides in which
 * order files come in. A request must therefore be made before `arrive` is called with its file
 * name. The bench, the pending downloads and the registered assets are set up anew before each
 * test, while `sGRes` and `sGNode` are shared.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { assets, JsonAsset, Prefab, SpriteFrame, TextAsset } from '../engine/assets';
import { node } from '../engine/build';
import { Component } from '../engine/component';
import { Sprite, sprite } from '../engine/components';
import { errorSink } from '../engine/emitter';
import { Figure } from '../engine/figure/figure';
import { frames } from '../engine/frames';
import type { Node } from '../engine/node';
import { I18nSprite } from '../spare/widgets/i18n_sprite';
import { sGNode } from './g_node';
import { GRes, sGRes } from './g_res';
import { i18n } from './i18n';
import { ResAutoRelease } from './res_auto_release';

let bench: Bench;
/** Callbacks that complete the download of a file, by its name. */
const arrivals = new Map<string, (bytes: Uint8Array) => void>();
/**
 * Throws if nothing has requested the file. Every file gets the bytes of `{}`, and the bench then
 * runs briefly so that the code waiting for the promise can continue.
 */
const arrive = async (name: string): Promise<void> => {
  arrivals.get(name)!(new TextEncoder().encode('{}'));
  await bench.run(0.1);
};

const sheetOf = (sheet: string) => ({
  sheet,
  area: { x: 0, y: 0, width: 9, height: 9 },
  width: 9,
  height: 9,
});

beforeEach(() => {
  bench = new Bench();
  arrivals.clear();
  bench.host.load = (name) => new Promise((resume) => arrivals.set(name, resume));
  // Looks up `load` at the time of the call, so a test that replaces `bench.host.load` changes
  // sheet downloads too.
  Object.assign(bench.host, { loadSheet: (name: string) => bench.host.load(name) });
  assets.reset();
  // `named('text', 2)` gives `{ text0: 'text0', text1: 'text1' }`, so path and file name are the
  // same.
  const named = (prefix: string, count: number) =>
    Object.fromEntries(Array.from({ length: count }, (_, i) => [`${prefix}${i}`, `${prefix}${i}`]));
  assets.register({
    game: {
      json: named('json', 12),
      texts: named('text', 2),
      prefabs: { 'prefabs/ui/spark': () => sprite('spark', 'images/a').node },
    },
  });
  // Pictures are downloaded by sheet, not by path: `arrive('zh')` completes
  // `images/i18n/zh/login1`.
  frames.add({
    'images/a': sheetOf('a'),
    'images/b': sheetOf('b'),
    'images/i18n/zh/login1': sheetOf('zh'),
    'images/i18n/en/login1': sheetOf('en'),
  });
  sGRes.setDefaultBundle('game', true);
});

describe('loading', () => {
  it('keeps the ten assets that were released last', async () => {
    const res = new GRes();
    res.setDefaultBundle('game', true);
    for (let i = 0; i < 12; i++) {
      res.loadRes(`json${i}`, JsonAsset, (_error, asset) => res.releaseRes(asset));
      await arrive(`json${i}`);
      await bench.run(0.15);
    }
    const kept = Array.from({ length: 12 }, (_, i) => !!res.getRes(`json${i}`, JsonAsset));
    expect(kept.filter(Boolean).length).toBe(10);
    // The assets were released in the order of their numbers, so with twelve released and ten
    // kept, the first two must be gone.
    expect([kept[0], kept[1]]).toEqual([false, false]);
  });

  it('calls back for each request of a target until the target is turned off', async () => {
    const target = {};
    let answers = 0;
    const count = () => answers++;
    sGRes.loadRes('text0', TextAsset, count, target);
    sGRes.loadRes('text0', TextAsset, count, target);
    await arrive('text0');
    sGRes.loadRes('text1', TextAsset, count, target);
    // The download goes on after this. When it arrives, `GRes` releases the asset instead of
    // calling `count`, so the answers stay at 2 and the request leaves no reference behind.
    sGRes.targetOff(target);
    await arrive('text1');
    expect([answers, sGRes.getRes('text1', TextAsset)!.refCount]).toEqual([2, 1]);
  });

  it('requests a missing asset only once, until the failures are cleared', () => {
    const errors: (Error | null)[] = [];
    for (let i = 0; i < 2; i++) sGRes.loadRes('none', JsonAsset, (error) => errors.push(error));
    // Nothing is awaited, because a path that isn't registered fails during the call. Getting the
    // same error object twice shows that the failure was remembered, not found again.
    expect([errors[0]?.message, errors[0] === errors[1]]).toEqual([expect.stringContaining('none'), true]);
    sGRes.setDefaultBundle('game', true);
    sGRes.loadRes('none', JsonAsset, (error) => errors.push(error));
    expect(errors[2]).not.toBe(errors[0]);
  });

  it('requests an asset again after a network error', async () => {
    vi.spyOn(errorSink, 'report').mockImplementation(() => {});
    const { load } = bench.host;
    bench.host.load = () => Promise.reject(new Error('no network'));
    const got: (string | undefined)[] = [];
    const ask = () =>
      sGRes.loadRes('text0', TextAsset, (error, asset) => got.push(error?.message ?? asset?.text));
    ask();
    await bench.run(2);
    // Must be restored before the second request, or `arrivals` would have no callback for
    // `arrive` to call.
    bench.host.load = load;
    ask();
    await arrive('text0');
    expect(got).toEqual(['no network', '{}']);
  });
});

describe('pictures by path', () => {
  let shown: Sprite;
  beforeEach(() => {
    bench.show(() => node('Canvas', {}, sprite('picture', '', { w: 9, h: 9 })));
    shown = bench.get('picture').getComponent(Sprite)!;
  });

  it('shows the picture that was requested last, even if others load later', async () => {
    const answers: (string | undefined)[] = [];
    const ask = (path: string) => sGNode.setSprite(shown, path, (done) => answers.push(done?.frame));
    ask('images/a');
    ask('images/b');
    expect(shown.node.active).toBe(false);
    await arrive('b');
    ask('images/i18n/zh/login1');
    // The request for `a` is no longer the sprite's latest, so its asset is released and its
    // callback gets null, which `done?.frame` records as undefined. The answers thus follow the
    // order of arrival: b, a, zh.
    await arrive('a');
    expect(shown.frame).toBe('images/b');
    await arrive('zh');
    expect([shown.frame, shown.node.active]).toEqual(['images/i18n/zh/login1', true]);
    expect(answers).toEqual(['images/b', undefined, 'images/i18n/zh/login1']);
  });

  it('releases a picture if its sprite was destroyed while it was loading', async () => {
    const answers: unknown[] = [];
    sGNode.setSprite(shown, 'images/a', (done) => answers.push(done));
    // The request has no target, so destroying the node doesn't cancel it: the callback still
    // runs, with null.
    shown.node.destroy();
    await arrive('a');
    expect([answers, sGRes.getRes('images/a', SpriteFrame)!.refCount]).toEqual([[null], 1]);
  });

  it('shows the version of the current language, and requests it again after an interruption', async () => {
    shown.frame = 'images/i18n/zh/login1';
    i18n.curLang = 'en';
    const picture = shown.node;
    picture.addComponent(Object.assign(new I18nSprite(), { bundleName: 'game' }));
    expect(picture.opacity).toBe(0);
    // Switching the node off while the picture is loading must bring the opacity back at once,
    // without waiting for the download.
    picture.active = false;
    expect(picture.opacity).toBe(255);
    picture.active = true;
    await arrive('en');
    expect([shown.frame, picture.opacity]).toEqual(['images/i18n/en/login1', 255]);
  });
});

it('reuses a pooled node, even if its picture has changed', async () => {
  const made: (Node | null)[] = [];
  const take = () =>
    sGNode.createPoolNode('prefabs/ui/spark', bench.get('Canvas'), (each) => made.push(each));
  bench.show(() => node('Canvas'));
  take();
  sGNode.setSprite(made[0]!.getComponent(Sprite), 'images/b');
  await arrive('b');
  // The picture has replaced `currentUrl`, but `destoryPoolNode` files the node under `prefabUrl`.
  // That is why the second `take` finds it under the layout's path.
  expect(made[0]!.getComponent(ResAutoRelease)!.currentUrl).toBe('images/b');
  sGNode.destoryPoolNode(made[0]!);
  take();
  expect(made[1]).toBe(made[0]);
  expect(sGRes.getRes('prefabs/ui/spark', Prefab)).toBeTruthy();
});

it('shows a figure with a skin, and does not restart a running animation', () => {
  const figures = {
    'spine/a': {
      parts: [{ name: 'body', parent: -1, x: 0, y: 0, angle: 0 }],
      order: [0],
      pictures: [],
      skins: { plain: [[]], red: [[]] },
      animations: { idle: { duration: 1, channels: [] } },
    },
  };
  assets.register({ game: { figures } });
  class Restless extends Component {
    override onEnable(): void {
      // With three arguments after the path, the last one is the target here, as it isn't a
      // function. Showing the figure switches this node on, which can run `onEnable` again. The
      // data is set before that, so the repeated call finds the figure already shown and doesn't
      // load it again.
      sGNode.setSpine(this.getComponent(Figure), 'spine/a', 'red', 'idle', this);
    }
  }
  bench.show(() => node('Canvas', {}, node('hero', {}, new Figure(), new Restless())));
  const hero = bench.get('hero').getComponent(Figure)!;
  bench.frames(30);
  // Off and on again calls `setSpine` a second time. The 30 frames have brought the animation to
  // about 0.5 seconds, and a restart would put it back to 0.
  bench.get('hero').active = false;
  hero.node.active = true;
  expect([hero.skin, hero.currentAnimation(0), hero.getCurrent(0)!.time]).toEqual([
    'red',
    'idle',
    expect.closeTo(0.5, 1),
  ]);
});
