/*
 * Checks banners, splash ads and the privacy page against a simulated host. The platform calls are
 * replaced by spies, so no test needs a real ad: a banner call writes to a log, and a splash ad
 * stays open until the test calls the callback it kept. The tests share one `bench`, and time
 * passes only when a test steps the director, runs the bench or advances the host.
 */
import { expect, test, vi } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { registerBundles } from '../bundles';
import { node, use } from '../engine/build';
import { director } from '../engine/director';
import { Banner } from '../spare/banner';
import { ADManager } from './ad_manager';
import { sChannelConfigManager } from './channel_config_manager';
import { sThirdPlatformEvent } from './third_platform_event';
import { sThirdPlatformUtil } from './third_platform_util';
import { VMSplashAd } from './vm_splash_ad';

const bench = new Bench();

test('only the first banner of a view is delayed, and every show has its hide', () => {
  const log: string[] = [];
  // Each id stands for itself, so the log shows which banner asked. An empty id gives undefined,
  // as if no ad unit were configured.
  vi.spyOn(sChannelConfigManager, 'getBannerAdPosId').mockImplementation((id) => id || undefined);
  vi.spyOn(sThirdPlatformUtil, 'showBannerAd').mockImplementation((unit) => log.push(`show ${unit}`));
  vi.spyOn(sThirdPlatformUtil, 'hideBannerAd').mockImplementation((unit) => log.push(`hide ${unit}`));
  const view = node('view', {}, use(Banner, { bannerId: 'boxUI', delay: 2 }), use(Banner));
  bench.show(() => node('Canvas', {}, view));
  director.step(1.5);
  expect(log).toEqual([]);
  // 1.5 + 0.5 reaches the delay of 2 seconds. Switching the view off and on afterwards logs at
  // once, without another step.
  director.step(0.5);
  view.active = false;
  view.active = true;
  expect(log).toEqual(['show boxUI', 'hide boxUI', 'show boxUI']);
});

test('a splash ad is shown to returning players, at launch and after a long absence', () => {
  const launch = () => {
    const splash = new VMSplashAd();
    splash.init();
    return splash;
  };
  vi.spyOn(sThirdPlatformUtil, 'canShowSplashAd').mockReturnValue(true);
  let leave: ((ok: boolean) => void) | undefined;
  // Enters the ad at once but keeps `left`, so the test decides when the ad ends.
  const show = vi.spyOn(sThirdPlatformUtil, 'showSplashAd').mockImplementation((_error, enter, left) => {
    enter?.();
    leave = left;
  });
  const done = vi.fn();
  const first = launch();
  first.showSplashAd(done);
  first.enableSplashAd();
  // Without this, the first instance could also react to the events emitted below and spoil the
  // count of shows.
  director.targetOff(first);

  const second = launch();
  second.showSplashAd(done);
  second.showSplashAd(done);
  expect(director.isPaused).toBe(true);
  leave!(true);
  expect(director.isPaused).toBe(false);
  // In order: the first launch, the second request while an ad is open, and the end of that ad.
  expect(done.mock.calls).toEqual([[false], [false], [true]]);

  // Four minutes away adds no show, six minutes add one.
  for (const [minutes, shown] of [
    [4, 1],
    [6, 2],
  ] as const) {
    director.emit(sThirdPlatformEvent.onHide);
    bench.host.advance(minutes * 60000);
    director.emit(sThirdPlatformEvent.onShow);
    expect(show).toHaveBeenCalledTimes(shown);
  }
  // The second show has replaced `leave`, so this ends the ad that is still open.
  leave!(false);
});

test('the privacy page opens above the dialogs of the main view, and also on the launch screen', async () => {
  registerBundles();
  const main = node('main', {}, node('dialog', { z: 1000 }));
  bench.show(() => node('Canvas', { w: 720, h: 1280 }, main));
  ADManager.ShowPrivacy();
  await bench.run(0.5);
  expect(main.children.map((child) => child.name)).toEqual(['dialog', 'Bg']);
  await bench.tap('YesButton');
  expect(main.children.map((child) => child.name)).toEqual(['dialog']);
  // Neither lookup of "main" succeeds now, so the page is added to the scene itself.
  main.name = 'launch';
  ADManager.ShowPrivacy();
  await bench.run(0.5);
  await bench.tap('YesButton');
  expect(bench.find('Bg')).toBeNull();
});
