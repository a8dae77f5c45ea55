/*
 * Runs the WeChat and ByteDance adapters against a fake runtime, without a real host. `start`
 * creates a fake, builds an adapter on it and initialises it; a test then plays the host by
 * calling the stored handlers, and checks the callbacks and the mocked calls. Tests that use
 * `hosts` run once for each adapter, and the table holds what differs between them. Time moves
 * only through `machine`, which is replaced before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { settings } from '../../data/settings';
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

/** A runtime that stores its handlers, so that the test can call them like the host. */
function fakeRuntime() {
  const handlers: Record<string, (value?: any) => unknown> = {};
  // Registering again under the same name replaces the handler. So with several banners,
  // `handlers.bannerResize` belongs to the one created last.
  const keep = (name: string) => (handler: (value?: any) => void) => {
    handlers[name] = handler;
  };
  // There is a single video object, however often one is created. Loading and showing succeed
  // unless a test replaces the next result.
  const video = {
    load: vi.fn(() => Promise.resolve()),
    show: vi.fn(() => Promise.resolve()),
    onError: keep('videoError'),
    onClose: keep('videoClose'),
    offClose: vi.fn(),
  };
  const updates = {
    onCheckForUpdate() {},
    onUpdateReady: keep('updateReady'),
    onUpdateFailed() {},
    applyUpdate: vi.fn(),
  };
  const files = new Map<string, string>();
  // The button keeps the style object it was created with, so a test can read where the adapter
  // placed or moved it.
  const makeButton = ({ style }: any) => ({ style, show: vi.fn(), destroy: vi.fn() });
  const banners: { style: any; show: any; hide: any; destroy: any }[] = [];
  const records: Record<string, unknown>[] = [];
  const runtime = {
    getLaunchOptionsSync: () => ({ query: { cmd: 'none' } }),
    onShow: keep('show'),
    onHide: keep('hide'),
    login: vi.fn(({ success }) => success({ code: 'secret-code' })),
    request: vi.fn(({ success }) => success({ data: { openid: 'player' } })),
    getSetting: vi.fn(({ success }) => success({ authSetting: { 'scope.userInfo': true } })),
    getUserInfo: vi.fn(({ success }) => success({ userInfo: { nickName: 'Ugg', avatarUrl: 'ugg.png' } })),
    getUpdateManager: () => updates,
    showModal: vi.fn(),
    shareAppMessage: vi.fn(),
    showShareMenu: vi.fn(),
    hideShareMenu: vi.fn(),
    onShareAppMessage: keep('shareMenu'),
    createRewardedVideoAd: vi.fn(() => video),
    getSystemInfoSync: () => ({ windowWidth: 720, windowHeight: 1280 }),
    createBannerAd: () => {
      // The real size is three times as wide as high. The banner test changes `realHeight` to make
      // a banner too narrow.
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
      // A database of one collection in an array. `get` ignores the filter and returns all
      // records, and `update` changes the first one, so a record has to be added before it can be
      // updated.
      database: () => ({
        collection: () => ({
          where: () => ({ get: ({ success }: any) => success({ data: records }) }),
          add: ({ data, success }: any) => success(records.push(data)),
          doc: () => ({ update: ({ data, success }: any) => success(Object.assign(records[0]!, data)) }),
        }),
      }),
    },
    reportAnalytics: vi.fn(),
    env: { USER_DATA_PATH: 'user' },
    cleanOldAssets: vi.fn(),
    // Files live in a map from path to text. Writing the text "too much" fails and leaves an
    // existing file as it was; reading or removing a missing file fails too.
    getFileSystemManager: () => ({
      writeFile: ({ filePath, data, success, fail }: any) =>
        data === 'too much' ? fail('full') : success(files.set(filePath, data)),
      readFile: ({ filePath, success, fail }: any) =>
        files.has(filePath) ? success({ data: files.get(filePath) }) : fail(),
      removeSavedFile: ({ filePath, success, fail }: any) => (files.delete(filePath) ? success() : fail()),
      writeFileSync: (filePath: string, data: string) => files.set(filePath, data),
      readFileSync: (filePath: string) => files.get(filePath),
    }),
    createGameClubButton: vi.fn(makeButton),
    createFeedbackButton: vi.fn(makeButton),
  };
  // `runtime` and `raw` are the same object: the first has the type the adapter needs, the second
  // keeps the mock methods visible to the test.
  return { runtime: runtime as unknown as MiniGameRuntime, raw: runtime, handlers, video, updates, banners };
}

/**
 * `init` already passes the launch query, so `onLaunch` has one call with `cmd: 'none'` before the
 * test itself does anything.
 */
function start(Adapter: typeof WX3rdPlatform | typeof TT3rdPlatform) {
  const host = fakeRuntime();
  const adapter = new Adapter(band(), host.runtime);
  const onLaunch = vi.fn();
  adapter.init({ onLaunch });
  return { adapter, onLaunch, ...host };
}

/**
 * Meant for `mockImplementationOnce`: one call fails, and the next one uses the default answer
 * again.
 */
const refuse = ({ fail }: { fail(): void }) => fail();

const ownPicture = { imageUrl: settings.shareImageUrl, imageUrlId: settings.shareImageUrlId };

/** The differences between the two runtimes. */
const hosts = [
  {
    name: 'WeChat',
    Adapter: WX3rdPlatform,
    loginType: 'wechat',
    stranger: [true, '', ''],
    shares: [ownPicture, { imageUrl: 'file' }],
    menuPictures: [ownPicture, ownPicture],
  },
  {
    name: 'ByteDance',
    Adapter: TT3rdPlatform,
    loginType: undefined,
    stranger: [false],
    shares: [{ extra: { videoPath: '' } }, { channel: 'video', extra: { videoPath: 'file' } }],
    menuPictures: [{ imageUrl: 'share.jpg' }, { imageUrl: 'file' }],
  },
];

test.each(hosts)(
  '$name: the login code is requested once until the server has used it, and never logged',
  ({ Adapter, loginType }) => {
    const info = vi.spyOn(console, 'info');
    const { adapter, raw } = start(Adapter);
    const answers: unknown[][] = [];
    const login = () => adapter.login((...answer) => answers.push(answer));
    // Before `auth` a login fails without asking the runtime, which gives the first -1.
    login();
    adapter.auth(eAuthType.default);
    login();
    login();
    // The first login after `auth` asks the runtime, and the second gets the cached code.
    expect(raw.login).toHaveBeenCalledTimes(1);
    adapter.loginEnd();
    raw.login.mockImplementationOnce(refuse);
    login();
    login();
    // `loginEnd` drops the code, so the runtime is asked again. The refused attempt caches
    // nothing, hence one more request: 1 + 1 + 1 = 3.
    expect(raw.login).toHaveBeenCalledTimes(3);
    const success = [0, loginType, 'secret-code'];
    expect(answers).toEqual([[-1], success, success, [-1], success]);
    expect(info.mock.calls.flat().join(' ')).not.toContain('secret-code');
  },
);

test.each(hosts)('$name: the profile is read after the player has allowed it', ({ Adapter, stranger }) => {
  const { adapter, raw } = start(Adapter);
  // Asks for the permission first and for the profile second, because `isAuthed` stores the
  // profile that `getUserInfo` then returns.
  const ask = () => {
    const answers = vi.fn();
    adapter.isAuthed(answers);
    adapter.getUserInfo(answers);
    return answers.mock.calls;
  };
  raw.getSetting.mockImplementationOnce(({ success }) => success({ authSetting: {} }));
  // Without a stored profile, WeChat still reports success, with an empty name and picture, while
  // ByteDance reports a failure.
  expect(ask()).toEqual([[false], stranger]);
  // Here the permission is given but reading the profile fails, which has to look the same to the
  // caller as a missing permission.
  raw.getUserInfo.mockImplementationOnce(refuse);
  expect(ask()).toEqual([[false], stranger]);
  expect(ask()).toEqual([[true], [true, 'Ugg', 'ugg.png']]);
});

test.each(hosts)('$name: files are written, read and removed, and failures are reported', ({ Adapter }) => {
  const { adapter, raw } = start(Adapter);
  const answers = vi.fn();
  adapter.writeFile('save', 'text', 'utf8', answers);
  adapter.readFile('save', 'utf8', answers);
  expect(adapter.readFileSync('save', 'utf8')).toBe('text');
  adapter.writeFile('save', 'too much', 'utf8', answers);
  adapter.removeFile('save', answers);
  adapter.removeFile('save', answers);
  adapter.readFile('save', 'utf8', answers);
  // In order: written, read, second write refused, removed, nothing left to remove, nothing left
  // to read. The first removal succeeds because the refused write kept the old file.
  expect(answers.mock.calls).toEqual([[true], ['text'], [false], [true], [false], [null]]);
  // The clean-up belongs to the one failed write; failed reads and removals don't start it.
  expect(raw.cleanOldAssets).toHaveBeenCalledOnce();
});

test.each(hosts)(
  '$name: the club and feedback buttons are placed over the game, and removed',
  ({ Adapter }) => {
    const { adapter, raw } = start(Adapter);
    const [position, size] = [
      { x: 10, y: 100 },
      { width: 50, height: 20 },
    ];
    const club: any = adapter.createClubButton(position, size);
    const feedback: any = adapter.createFeedbackButton(position, size);
    for (const button of [club, feedback]) expect(button.show).toHaveBeenCalledOnce();
    // `top` is left out, because it depends on the height of the frame.
    expect(raw.createGameClubButton.mock.lastCall![0].style).toMatchObject({
      left: 10,
      width: 50,
      height: 20,
    });
    adapter.updateFeedbackButton(feedback, { x: 30, y: 100 });
    expect(feedback.style.left).toBe(30);
    adapter.releaseClubButton(club);
    adapter.releaseFeedbackButton(feedback);
    for (const button of [club, feedback]) expect(button.destroy).toHaveBeenCalledOnce();
  },
);

test('the open id is requested until the service returns one', () => {
  const { adapter, raw } = start(WX3rdPlatform);
  raw.login.mockImplementationOnce(refuse);
  raw.request.mockImplementationOnce(refuse);
  raw.request.mockImplementationOnce(({ success }) => success({ data: { openid: '' } }));
  const answers = vi.fn();
  // The five calls meet, in turn, a refused login, a refused request, an empty id, a valid id, and
  // the cache.
  for (let i = 0; i < 5; i++) adapter.fetchOpenID(answers);
  const [failed, known] = [
    [false, null],
    [true, 'player'],
  ];
  expect(answers.mock.calls).toEqual([failed, failed, [true, undefined], known, known]);
  // The refused login never gets as far as a request, and the fifth call is answered from the
  // cache, so 5 - 2 = 3 requests remain.
  expect(raw.request).toHaveBeenCalledTimes(3);
  expect(raw.request.mock.lastCall![0].data).toMatchObject({ code: 'secret-code', platform: 'wechat' });
});

test.each(hosts)(
  '$name: each return to the game passes its query, and an update needs a confirmation',
  ({ Adapter }) => {
    const { adapter, onLaunch, raw, handlers, updates } = start(Adapter);
    const seen: string[] = [];
    adapter.onHide(() => seen.push('hide'));
    adapter.onShow(() => seen.push('show'));
    handlers.hide!();
    handlers.show!({ query: { cmd: 'addFriend' } });
    expect(seen).toEqual(['hide', 'show']);
    // The first entry comes from `init`, the second from the return to the game.
    expect(onLaunch.mock.calls).toEqual([[{ cmd: 'none' }], [{ cmd: 'addFriend' }]]);

    // The player declines first and accepts afterwards, so the count of applied updates goes from
    // 0 to 1.
    for (const confirm of [false, true]) {
      raw.showModal.mockImplementationOnce(({ success }) => success({ confirm }));
      handlers.updateReady!();
      expect(updates.applyUpdate).toHaveBeenCalledTimes(confirm ? 1 : 0);
    }
  },
);

test.each(hosts)('$name: a share counts after three seconds', ({ Adapter, shares }) => {
  const { adapter, raw, handlers } = start(Adapter);
  const shared = vi.fn();
  // Two seconds away from the game are too short and give false; four seconds give true.
  for (const [media, milliseconds] of [
    ['', 2000],
    ['file', 4000],
  ] as const) {
    adapter.share('title', 'pid=1', media, shared);
    machine.advance(milliseconds);
    handlers.show!({});
    // Coming back a second time must not answer the same share again.
    handlers.show!({});
  }
  expect(shared.mock.calls).toEqual([[false], [true]]);
  expect(raw.shareAppMessage.mock.calls).toEqual(
    shares.map((media) => [{ title: 'title', query: 'pid=1', ...media }]),
  );
});

test.each(hosts)("$name: the runtime's share menu always has a picture", ({ Adapter, menuPictures }) => {
  const { adapter, raw, handlers } = start(Adapter);
  // The provider offers no picture at first and then its own. WeChat shows the default picture in
  // both cases; ByteDance replaces only the missing one.
  const offered = [undefined, 'file'].map((imageUrl) => {
    adapter.onShare(() => ({ title: 'title', imageUrl }));
    return handlers.shareMenu!();
  });
  expect(offered).toEqual(menuPictures.map((picture) => ({ title: 'title', ...picture })));
  expect(raw.showShareMenu).toHaveBeenCalledWith({ withShareTicket: true });
  // Without a provider the menu is hidden.
  adapter.onShare();
  expect(raw.hideShareMenu).toHaveBeenCalledOnce();
});

/**
 * A timer fires after the pending promise callbacks, so the adapter's whole chain of loading and
 * showing has finished by then.
 */
const settled = () => new Promise((done) => setTimeout(done));

test.each(hosts)(
  '$name: a video counts only when watched to its end, and `onEnter` is always followed by `onLeave`',
  async ({ Adapter }) => {
    const { adapter, handlers, video } = start(Adapter);
    // Collects the three callbacks in one list to check their order too. `splice(0)` returns the
    // entries and empties the list for the next case.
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
    // Without an ad unit the video fails before `onEnter`.
    await show('');
    expect(log.splice(0)).toEqual([`error ${eShowRewardedVideoAdError.systemError}`]);

    // If loading fails, only `onError` is called. The runtime's code 1004 is reported as the
    // user's error, 1001 as one of the system.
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
    // A repeated close event must not give a second reward.
    handlers.videoClose!({ isEnded: true });
    expect(log.splice(0)).toEqual(['enter', true]);

    // A close event without a result counts as broken off, like one with `isEnded: false`.
    for (const brokenOff of [{ isEnded: false }, undefined]) {
      await show();
      handlers.videoClose!(brokenOff);
      expect(log.splice(0)).toEqual(['enter', false]);
    }

    // Loading has succeeded here, so `onEnter` was already called when showing fails. It is then
    // balanced by `onLeave` with false, and `onError` stays silent.
    video.show.mockReturnValueOnce(Promise.reject({ errCode: 1 }));
    await show();
    expect(log.splice(0)).toEqual(['enter', false]);

    await show();
    handlers.videoError!({ errCode: 2 });
    // The error has already ended this video, so the later close can't turn the result into true.
    handlers.videoClose!({ isEnded: true });
    expect(log).toEqual(['enter', false]);
  },
);

test('several shows share one banner, which is renewed after a while, and not created on a small screen', () => {
  const { adapter, banners, handlers } = start(WX3rdPlatform);
  adapter.showBannerAd('unit');
  adapter.showBannerAd('unit');
  // Two shows need two hides: the count falls from 2 to 1 here, and the banner stays visible.
  adapter.hideBannerAd('unit');
  expect(banners[0]!.hide).not.toHaveBeenCalled();
  adapter.hideBannerAd('unit');
  expect(banners[0]!.hide).toHaveBeenCalled();
  // No time has passed since the creation, so the hidden banner is shown again instead of being
  // replaced.
  adapter.showBannerAd('unit');
  expect(banners).toHaveLength(1);
  adapter.hideBannerAd('unit');
  // The banner's lifetime is 20000 milliseconds and reuse needs less than that, so exactly 20000
  // already leads to a new one.
  machine.advance(20000);
  adapter.showBannerAd('unit');
  expect(banners).toHaveLength(2);

  handlers.bannerResize!();
  // The width that fills the strip at the ratio 300 : 100. A strip 104.4 high gives 104.4 * 300 /
  // 100 = 313.2, which is below the window's 720.
  expect(banners[1]!.style.width).toBeCloseTo(313.2);
  banners[1]!.style.realHeight = 110;
  adapter.showBannerAd('other');
  banners[2]!.style.realHeight = 110;
  // This handler belongs to the third banner. Its width would be 104.4 * 300 / 110, about 284.7,
  // which is less than the smallest width of 300, so it is destroyed.
  handlers.bannerResize!();
  expect(banners[2]!.destroy).toHaveBeenCalled();
  adapter.showBannerAd('other');
  // After one banner proved too narrow, no more are created, so the number stays at three.
  expect(banners).toHaveLength(3);
});

test('the screen recorder reports the duration, and the remote record is created once and then updated', () => {
  const { adapter, raw, handlers } = start(TT3rdPlatform);
  const stopped = vi.fn();
  director.once('stopGameRecord', stopped);
  handlers.recordStart!();
  machine.advance(2500);
  expect(adapter.getGameRecorderTime()).toBe(2500);
  handlers.recordStop!({ videoPath: 'video' });
  // The event carries seconds, while `getGameRecorderTime` counts milliseconds.
  expect(stopped).toHaveBeenCalledWith('video', 2.5);
  expect(adapter.getGameRecorderTime()).toBe(0);

  adapter.reportAnalytics('adStart');
  expect(raw.reportAnalytics).toHaveBeenCalledWith('adStart', {});

  const loaded = vi.fn();
  // Nothing is stored yet, which is a success with an empty object and not a failure.
  adapter.loadRemoteData('', loaded);
  adapter.saveRemoteData({ level: 1 });
  // The first save added the record, and this one updates it. The foreign `_id` must not get into
  // the record: the final load still finds "player", with level 2.
  adapter.saveRemoteData({ _id: 'x', level: 2 });
  adapter.loadRemoteData('', loaded);
  expect(loaded.mock.calls).toEqual([
    [true, {}],
    [true, { _id: 'player', level: 2 }],
  ]);
});
