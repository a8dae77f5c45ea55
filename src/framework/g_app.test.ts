/*
 * Runs `GApp` in a headless director to check start-up, frame events and back keys, and calls
 * `canvasFit` directly with sample windows. The order of the tests matters: the number of loaded
 * scenes is kept in the module and survives from test to test, so only the first scene loaded here
 * runs start-up.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { node, use } from '../engine/build';
import { editBox } from '../engine/components';
import { director } from '../engine/director';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { canvasFit } from './canvas_fit';
import { GApp, sGApp } from './g_app';
import { sGAppEvent } from './g_app_event';
import { sGTime } from './g_time';
import { provideServices } from './services';

let host: HeadlessHost;
const configured = vi.fn();
const reported: string[] = [];

beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => {});
  host = new HeadlessHost();
  setHost(host);
  sGTime.resetStartTime();
});

const scene = (fields: Partial<GApp> = {}) =>
  director.runScene(() => node('canvas', {}, use(GApp, fields)), 'scene');

test('the first scene starts the application, later scenes do not start it again', () => {
  const events: string[] = [];
  for (const name of Object.values(sGAppEvent)) director.on(name, () => events.push(name));
  let languageLoaded: (ok: boolean) => void = () => {};
  provideServices({
    sGHttp: { getLaunchArgs: () => ({ channel: 'web' }) },
    enumChannelType: { test: 1, web: 7, 7: 'web', 1: 'test' },
    sChannelConfigManager: { init: configured },
    sGAnalytics: { reportAnalytics: (row) => reported.push(row.id) },
    sGLanguage: {
      init: (_type, done) => {
        languageLoaded = done;
      },
    },
  });
  scene({ appID: 'first', skipAd: true });
  // The launch argument "web" becomes 7 through the enumeration and replaces the default channel
  // 1. Server addresses are passed on only with `network`.
  expect(configured).toHaveBeenCalledWith(7, expect.objectContaining({ skipAd: true }));
  expect(configured.mock.calls[0][1]).not.toHaveProperty('serverURL');
  expect(events).toEqual([sGAppEvent.onSceneLoad]);
  // A language that fails to load is reported, but start-up still finishes with `init`.
  languageLoaded(false);
  expect(events).toEqual([sGAppEvent.onSceneLoad, sGAppEvent.init]);
  expect(reported).toEqual(['launchGame', 'initLanguageFail']);

  events.length = 0;
  director.step(0.1);
  scene({ devMode: true });
  expect(events).toEqual([
    sGAppEvent.beforeUpdate,
    sGAppEvent.update,
    sGAppEvent.afterUpdate,
    sGAppEvent.lateUpdate,
    sGAppEvent.onSceneDestory,
    sGAppEvent.onSceneLoad,
  ]);
  // Running start-up again with `devMode` would have set the frame rate to 60.
  expect([sGApp.appID, director.frameRate, configured.mock.calls.length]).toEqual(['first', 30, 1]);
});

test('two presses of the back key within three seconds end the game', () => {
  const end = vi.spyOn(director, 'end').mockImplementation(() => {});
  director.runScene(() => node('canvas', {}, use(GApp), editBox('name')));
  // While a text field is enabled, Backspace returns early and its time is not remembered.
  host.press('Backspace');
  host.press('Backspace');
  scene();
  host.press('Backspace');
  host.advance(3001);
  host.press('Backspace');
  // With the clock set back, the time passed is negative and doesn't count. The press still starts
  // a new period of three seconds.
  sGTime.resetStartTime(1000);
  host.press('Backspace');
  host.press('a');
  expect(end).not.toHaveBeenCalled();
  // Exactly 3000 milliseconds still count; the 3001 above did not.
  host.advance(3000);
  host.press('Backspace');
  expect(end).toHaveBeenCalledOnce();
});

// 812 / 375 is about 2.17, so the height becomes 2 × 720 = 1440. 720 / 360 is exactly 2 and keeps
// 1280.
test.each([
  [375, 812, { width: 720, height: 1440, fitWidth: true, fitHeight: true }],
  [360, 720, { width: 720, height: 1280, fitWidth: true, fitHeight: false }],
  [1080, 1920, { width: 720, height: 1280, fitWidth: false, fitHeight: true }],
  [768, 1024, { width: 720, height: 1280, fitWidth: false, fitHeight: true }],
])('a window of %i × %i', (width, height, fit) => {
  expect(canvasFit({ width: 720, height: 1280 }, { width, height })).toEqual(fit);
});

test('a landscape design fits into a landscape window', () => {
  const design = { width: 1280, height: 720 };
  expect(canvasFit(design, { width: 2101, height: 1000 }).width).toBe(1440);
  expect(canvasFit(design, { width: 2000, height: 1000 })).toMatchObject({
    fitWidth: false,
    fitHeight: true,
  });
  // Equal ratios fit the width here, but the height in a portrait design.
  expect(canvasFit(design, design)).toMatchObject({ fitWidth: true, fitHeight: false });
});
