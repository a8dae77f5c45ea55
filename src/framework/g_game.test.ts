/*
 * Checks the frame loop, the module containers and the server data on a headless host, with frames
 * emitted by hand on `director` or `sGGame` so that no test waits for a clock. The small module
 * classes append the names of their hooks to one shared list, and comparing that list proves the
 * order of calls. `sGViewModel` and `sGGame` are singletons and keep their modules and listeners
 * after a test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { director } from '../engine/director';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { sGAppEvent } from './g_app_event';
import { GGame, sGGame } from './g_game';
import { sGGameEvent } from './g_game_event';
import { GModel } from './g_model';
import { GModule } from './g_module';
import { sGViewModel } from './g_view_model';

beforeEach(() => {
  // Restoring first gives each test a fresh `console.error` spy; calls left from an earlier test
  // would break the check that nothing was logged.
  vi.restoreAllMocks();
  vi.spyOn(console, 'info').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  setHost(new HeadlessHost());
});

let calls: string[] = [];
/**
 * The hooks read the variable `calls` when they run, so a test can start a new list by assigning
 * an empty array.
 */
class First extends GModule {
  override init = () => calls.push('first.init');
  override load = () => calls.push('first.load');
  override start = () => calls.push('first.start');
  override stop = () => calls.push('first.stop');
  override unload = () => calls.push('first.unload');
}
class Derived extends First {}
class Second extends GModule {
  override load = () => calls.push('second.load');
  override start = () => calls.push('second.start');
}

test('a long frame gives one tick with all its seconds', () => {
  const game = new GGame();
  const ticks: string[] = [];
  game.on(sGGameEvent.update1, (seconds: number) => ticks.push(`1: ${seconds}`));
  game.on(sGGameEvent.update5, (seconds: number) => ticks.push(`5: ${seconds}`));
  // Sent before `init`, when this game doesn't listen yet, so these 9 seconds appear in no later
  // tick.
  director.emit(sGAppEvent.beforeUpdate, 9);
  expect(game.init()).toBe(true);
  expect(game.init()).toBe(false);
  director.emit(sGAppEvent.beforeUpdate, 2.5);
  expect(ticks).toEqual(['1: 2.5']);
  director.emit(sGAppEvent.beforeUpdate, 2.5);
  // The longer ticker has now gathered 2.5 + 2.5 = 5 seconds and passes on the whole sum.
  expect(ticks).toEqual(['1: 2.5', '1: 2.5', '5: 5']);
  game.timeScale = 2;
  director.emit(sGAppEvent.beforeUpdate, 0.5);
  expect(ticks.at(-1)).toBe('1: 1');
});

test('a container has one module of each class, and initialises modules that are added late', () => {
  calls = [];
  const model = new GModel();
  const derived = model.addModule(Derived);
  // A module of a subclass also answers for its base class, so no second module is made.
  expect(model.addModule(First)).toBe(derived);
  expect(model.findModule(Second)).toBeUndefined();
  expect(console.error).not.toHaveBeenCalled();
  expect(model.getModule(Second)).toBeUndefined();
  expect(String(vi.mocked(console.error).mock.lastCall)).toContain('no module Second');
  model.init();
  model.init();
  expect(calls).toEqual(['first.init']);
  const late = new GModel();
  late.init();
  late.addModule(First);
  expect(calls).toEqual(['first.init', 'first.init']);
});

test('all view-models load before one starts, get updates, and restart with a second start', () => {
  calls = [];
  sGViewModel.addModule(First);
  const second = sGViewModel.addModule(Second);
  const updated = vi.fn();
  second.update = updated;
  second.update1 = updated;
  sGViewModel.init();
  sGViewModel.start();
  const started = ['first.load', 'second.load', 'first.start', 'second.start'];
  expect(calls).toEqual(['first.init', ...started]);
  calls = [];
  sGViewModel.start();
  // The restart stops and unloads first, and doesn't repeat `init`.
  expect(calls).toEqual(['first.stop', 'first.unload', ...started]);
  sGGame.emit(sGGameEvent.update, 0.5);
  sGGame.emit(sGGameEvent.update1, 1);
  expect(updated.mock.calls).toEqual([[0.5], [1]]);
});

test("the server's data is created once and then changed by messages", () => {
  const { clientModel } = new GGame();
  clientModel.dirtySyncRemoteData({ update: { playerInfo: { oid: 1 } } });
  expect(clientModel.remoteData).toBeUndefined();
  clientModel.createRemoteData({ update: { playerInfo: { oid: 1 }, logs: [{ cid: 4, text: 'a' }] } });
  clientModel.dirtySyncRemoteData({
    update: { logs: [{ cid: 5 }] },
    delete: { logs: [4, 9], playerInfo: ['oid'] },
  });
  // Record 4 is gone, the unknown id 9 did no harm, and `oid` survives because `playerInfo` is a
  // single record.
  expect(clientModel.remoteData).toEqual({ playerInfo: { oid: 1 }, logs: { 5: { cid: 5 } } });
});
