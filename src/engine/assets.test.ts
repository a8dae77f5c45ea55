/*
 * Runs the asset registry against a headless host whose downloads are replaced by a recorded fake,
 * so both answers and requests can be checked. Before each test the registry is emptied and filled
 * from one shared index, once directly and once through a function. Callbacks collect their
 * results in arrays, which show whether an answer came during the call or only after the clock had
 * moved.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { assets, type Bundle, type BundleIndex, FigureAsset, instantiate, Prefab, TextAsset } from './assets';
import { node } from './build';
import { errorSink } from './emitter';
import { HeadlessHost } from './headless_host';
import { setHost } from './host';

let host: HeadlessHost;
let requests: string[];
const index: BundleIndex = {
  prefabs: { 'prefabs/box': () => node('box') },
  figures: { 'spine/man': { parts: [] } },
  texts: { 'texts/a': 'a.txt', 'texts/bad': 'bad.txt' },
};

beforeEach(() => {
  host = new HeadlessHost();
  setHost(host);
  requests = [];
  host.load = async (url) => {
    requests.push(url);
    if (url === 'bad.txt') throw new Error('no network');
    return new TextEncoder().encode(`text of ${url}`);
  };
  assets.reset();
  // "here" is given as an index and is open at once; "later" is a function, so it exists only
  // after `loadBundle`.
  assets.register({ here: index, later: async () => index });
});

/** Moves the clock and lets promises run. */
async function wait(seconds: number): Promise<void> {
  // Ten steps of 100 ms for each second. Promises run before each step, so a timer they have set
  // is there when the clock moves.
  for (let i = 0; i < seconds * 10; i++) {
    await new Promise((resume) => setImmediate(resume));
    host.advance(100);
  }
}

test('a loaded asset is returned immediately, and is the same object each time', () => {
  const bundle = assets.getBundle('here')!;
  const got: unknown[] = [];
  bundle.load('prefabs/box', Prefab, (error, prefab) => got.push(error, prefab && instantiate(prefab).name));
  expect(got).toEqual([null, 'box']);
  expect(bundle.get('spine/man', FigureAsset)).toBeNull();
  bundle.load('spine/man', FigureAsset, (_error, man) => {
    expect(bundle.get('spine/man', FigureAsset)).toBe(man);
    // Two references are added and one is dropped, so the asset stays. The next `decRef` drops the
    // last: the bundle forgets it, but the object still has its data.
    man!.addRef().addRef().decRef();
    expect(bundle.get('spine/man', FigureAsset)).toBe(man);
    man!.decRef();
    expect([bundle.get('spine/man', FigureAsset), man!.data]).toEqual([null, { parts: [] }]);
  });
  // Three of the five checks are inside the callback, so the test fails if that never runs.
  expect.assertions(5);
});

test('a missing path fails immediately, without a request, and is logged once', () => {
  const missing = vi.spyOn(errorSink, 'missing').mockImplementation(() => {});
  const answers: unknown[] = [];
  for (let i = 0; i < 2; i++) {
    assets
      .getBundle('here')!
      .load('texts/none', TextAsset, (error, text) => answers.push(error?.message, text));
  }
  // Each load pushes a message and a text, so two loads give four entries.
  expect(answers).toHaveLength(4);
  expect([answers[1], requests, missing.mock.calls.length]).toEqual([null, [], 1]);
  missing.mockRestore();
});

test('two loads share one download, and a failed download is tried again a few times', async () => {
  const report = vi.spyOn(errorSink, 'report').mockImplementation(() => {});
  const bundle = await new Promise<Bundle>((done) => assets.loadBundle('later', (_error, b) => done(b!)));
  const answers: unknown[] = [];
  for (const path of ['texts/a', 'texts/a', 'texts/bad']) {
    bundle.load(path, TextAsset, (error, asset) => answers.push(error?.message ?? asset!.text));
  }
  expect(answers).toEqual([]);
  await wait(3);
  expect(answers).toEqual(['text of a.txt', 'text of a.txt', 'no network']);
  // One request serves both loads of "a.txt"; "bad.txt" is requested three times before its error
  // is passed on.
  expect(requests).toEqual(['a.txt', 'bad.txt', 'bad.txt', 'bad.txt']);
  expect(report).toHaveBeenCalledTimes(1);
  report.mockRestore();
});
