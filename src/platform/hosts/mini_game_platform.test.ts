import { beforeEach, expect, test, vi } from 'vitest';
import { director } from '../../engine/director';
import { HeadlessHost } from '../../engine/headless_host';
import { setHost } from '../../engine/host';
import { BannerBand } from '../banner_band';
import { frameSize, winSize } from '../screen_space';
import { eAuthType, eShowRewardedVideoAdError } from '../thirdplatform';
import type { MiniGameRuntime } from './mini_game_runtime';
import { TT3rdPlatform } from './tt_3rdplatform';
import { WX3rdPlatform } from './wx_3rdplatform';

let machine: HeadlessHost;
const band = () => new BannerBand(frameSize, winSize);

beforeEach(() => {
  machine = new HeadlessHost();
  setHost(machine);
});

/** A runtime that remembers its handlers, so that a test can play the host. */
function fakeRuntime() {
  const handlers: Record<string, (value?: any) => void> = {};
  const keep = (name: string) => (handler: (value?: any) => void) => {
    handlers[name] = handler;
  };
  const video = {
    load: vi.fn(() => Promise.resolve()),
    show: vi.fn(() => Promise.resolve()),
    onError: keep('videoError'),
    onClose: keep('videoClose'),
    offClose: vi.fn(),
  };
  const banners: { style: any; show: any; hide: any; destroy: any }[] = [];
  const records: Record<string, unknown>[] = [];
  const runtime = {
    getLaunchOptionsSync: () => ({ query: { cmd: 'none' } }),
    onShow: keep('show'),
    onHide: keep('hide'),
    login: vi.fn(({ success }) => success({ code: 'secret-code' })),
    request: vi.fn(({ success }) => success({ data: { openid: 'player' } })),
    shareAppMessage: vi.fn(),
    createRewardedVideoAd: vi.fn(() => video),
    getSystemInfoSync: () => ({ windowWidth: 720, windowHeight: 1280 }),
    createBannerAd: () => {
      const banner = {
        style: { left: 0, top: 0, width: 300, realWidth: 300, realHeight: 100 },
        show: vi.fn(() => Promise.resolve()),
        hide: vi.fn(),
        destroy: vi.fn(),
        onResize: keep('bannerResize'),
        onError: keep('bannerError'),
      };
      banners.push(banner);
      return banner;
    },
    getGameRecorderManager: () => ({
      onStart: keep('recordStart'),
      onStop: keep('recordStop'),
      start: vi.fn(),
      stop: vi.fn(),
    }),
    cloud: {
      database: () => ({
        collection: () => ({
          where: () => ({ get: ({ success }: any) => success({ data: records }) }),
          add: ({ data, success }: any) => success(records.push(data)),
          doc: () => ({ update: ({ data, success }: any) => success(Object.assign(records[0]!, data)) }),
        }),
      }),
    },
    reportAnalytics: vi.fn(),
  };
  return { runtime: runtime as unknown as MiniGameRuntime, raw: runtime, handlers, video, banners };
}

function startWechat() {
  const host = fakeRuntime();
  const adapter = new WX3rdPlatform(band(), host.runtime);
  adapter.init({ onLaunch: () => {} });
  return { adapter, ...host };
}

test('the login code is asked for once, until the server has used it, and never logged', () => {
  const info = vi.spyOn(console, 'info');
  const { adapter, raw } = startWechat();
  const answers: unknown[][] = [];
  const login = () => adapter.login((...answer) => answers.push(answer));
  login();
  adapter.auth(eAuthType.default);
  login();
  login();
  expect(raw.login).toHaveBeenCalledTimes(1);
  adapter.loginEnd();
  login();
  expect(raw.login).toHaveBeenCalledTimes(2);
  const success = [0, 'wechat', 'secret-code'];
  expect(answers).toEqual([[-1], success, success, success]);
  expect(info.mock.calls.flat().join(' ')).not.toContain('secret-code');
});

test('a share uses the default picture and counts after three seconds', () => {
  const { adapter, raw, handlers } = startWechat();
  const shared = vi.fn();
  for (const milliseconds of [2000, 4000]) {
    adapter.share('title', '', '', shared);
    machine.advance(milliseconds);
    handlers.show!({});
    handlers.show!({});
  }
  expect(shared.mock.calls).toEqual([[false], [true]]);
  expect(raw.shareAppMessage.mock.calls[0]![0]).toMatchObject({ imageUrlId: expect.any(String) });
});

const settled = () => new Promise((done) => setTimeout(done));

test('a video always ends what it began', async () => {
  const { adapter, handlers, video } = startWechat();
  const log: unknown[] = [];
  const show = async (unit = 'unit') => {
    adapter.showRewardedVideoAd(
      unit,
      (code) => log.push(`error ${code}`),
      () => log.push('enter'),
      (ended) => log.push(ended),
    );
    await settled();
  };
  await show('');
  expect(log.splice(0)).toEqual([`error ${eShowRewardedVideoAdError.systemError}`]);

  for (const [errCode, code] of [
    [1004, eShowRewardedVideoAdError.userError],
    [1001, eShowRewardedVideoAdError.systemError],
  ]) {
    video.load.mockReturnValueOnce(Promise.reject({ errCode }));
    await show();
    expect(log.splice(0)).toEqual([`error ${code}`]);
  }

  await show();
  handlers.videoClose!({ isEnded: true });
  handlers.videoClose!({ isEnded: true });
  expect(log.splice(0)).toEqual(['enter', true]);

  video.show.mockReturnValueOnce(Promise.reject({ errCode: 1 }));
  await show();
  expect(log.splice(0)).toEqual(['enter', false]);

  await show();
  handlers.videoError!({ errCode: 2 });
  handlers.videoClose!({ isEnded: true });
  expect(log).toEqual(['enter', false]);
});

test('a banner is shared by its shows, renewed after a while, and given up where it does not fit', () => {
  const { adapter, banners, handlers } = startWechat();
  adapter.showBannerAd('unit');
  adapter.showBannerAd('unit');
  adapter.hideBannerAd('unit');
  expect(banners[0]!.hide).not.toHaveBeenCalled();
  adapter.hideBannerAd('unit');
  expect(banners[0]!.hide).toHaveBeenCalled();
  adapter.showBannerAd('unit');
  expect(banners).toHaveLength(1);
  adapter.hideBannerAd('unit');
  machine.advance(20000);
  adapter.showBannerAd('unit');
  expect(banners).toHaveLength(2);

  handlers.bannerResize!();
  expect(banners[1]!.style.width).toBeCloseTo(313.2);
  banners[1]!.style.realHeight = 110;
  adapter.showBannerAd('other');
  banners[2]!.style.realHeight = 110;
  handlers.bannerResize!();
  expect(banners[2]!.destroy).toHaveBeenCalled();
  adapter.showBannerAd('other');
  expect(banners).toHaveLength(3);
});

test('the screen recorder tells its length, and the remote record is added once, then changed', () => {
  const { runtime, raw, handlers } = fakeRuntime();
  const adapter = new TT3rdPlatform(band(), runtime);
  adapter.init({ onLaunch: () => {} });
  const stopped = vi.fn();
  director.once('stopGameRecord', stopped);
  handlers.recordStart!();
  machine.advance(2500);
  expect(adapter.getGameRecorderTime()).toBe(2500);
  handlers.recordStop!({ videoPath: 'video' });
  expect(stopped).toHaveBeenCalledWith('video', 2.5);
  expect(adapter.getGameRecorderTime()).toBe(0);

  adapter.reportAnalytics('adStart');
  expect(raw.reportAnalytics).toHaveBeenCalledWith('adStart', {});

  const loaded = vi.fn();
  adapter.loadRemoteData('', loaded);
  adapter.saveRemoteData({ level: 1 });
  adapter.saveRemoteData({ _id: 'x', level: 2 });
  adapter.loadRemoteData('', loaded);
  expect(loaded.mock.calls).toEqual([
    [true, {}],
    [true, { _id: 'player', level: 2 }],
  ]);
});
