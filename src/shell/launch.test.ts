import { gunzipSync, strFromU8 } from 'fflate';
import { expect, onTestFinished, test, vi } from 'vitest';
import type { Bench } from '../../tests/support/bench';
import { openGame } from '../../tests/support/bench';

/** Every start of the game creates new modules, so they must be imported after it. */
async function game() {
  const { sGGame } = await import('../framework/g_game');
  const { sGViewModel } = await import('../framework/g_view_model');
  const { sGUI } = await import('../ui/g_ui');
  const { sGTime } = await import('../framework/g_time');
  const { LocalInfo } = await import('./local_info');
  const { VMApp } = await import('./vm_app');
  return { sGGame, sGViewModel, sGUI, sGTime, LocalInfo, VMApp };
}

const inMain = (bench: Bench) => () => bench.find('main/tabs') && !bench.find('scene_loading');

/** Starts the game as a new player, skips the intro and opens the main view. */
async function firstStart(save = {}): Promise<Bench> {
  const bench = await openGame({ save });
  await bench.until(() => bench.find('intro_animation/skip'), 'the intro shows');
  await bench.until(() => !bench.find('scene_loading'), 'the cover goes');
  await bench.tap('intro_animation/skip');
  await bench.until(inMain(bench), 'the main view');
  return bench;
}

async function nextStart(bench: Bench, date = bench.host.now()): Promise<Bench> {
  const next = await bench.reopen({ date });
  await next.until(inMain(next), 'the main view');
  return next;
}

/** Reads the stored tables without the game's own code. */
function storedTables(bench: Bench): Record<string, any> {
  const document = JSON.parse(bench.save.user_data_with_version_zelk_local);
  expect(Object.keys(document)).toEqual(['version', 'data']);
  const tables = JSON.parse(document.data) as Record<string, string>;
  const unpack = (text: string) => JSON.parse(unescape(strFromU8(gunzipSync(Buffer.from(text, 'latin1')))));
  return Object.fromEntries(Object.entries(tables).map(([name, text]) => [name, unpack(text)]));
}

test('a new player sees the intro once and then the home page, and three more starts lose nothing', async () => {
  const reported: string[] = [];
  const { sThirdPlatformUtil } = await import('../platform/third_platform_util');
  const report = sThirdPlatformUtil.reportAnalytics.bind(sThirdPlatformUtil);
  sThirdPlatformUtil.reportAnalytics = (event, params) => {
    reported.push(event);
    report(event, params);
  };
  let bench = await firstStart();
  let { sGGame, sGUI, LocalInfo } = await game();
  expect(sGUI.getTopName()).toBe('map_home_bottom');
  for (const event of ['dailyFirstLoginGame', 'firstLoginGame', 'finishBeginning']) {
    expect(
      reported.filter((each) => each === event),
      event,
    ).toHaveLength(1);
  }

  const { LocalCurrency } = await import('../economy/local_currency');
  const { sCurrencyConfig } = await import('../data/currency_config');
  sGGame.localModel.getModule(LocalCurrency).add(sCurrencyConfig.config.cardUpgradePoint, 1234);
  let loginTimes = sGGame.localModel.localData.playerInfo.loginTimes;
  await bench.run(2);

  for (let start = 0; start < 3; start++) {
    bench = await nextStart(bench);
    ({ sGGame, sGUI, LocalInfo } = await game());
    const { LocalCurrency } = await import('../economy/local_currency');
    const { sCurrencyConfig } = await import('../data/currency_config');
    const currency = sGGame.localModel.getModule(LocalCurrency);
    expect(currency.get(sCurrencyConfig.config.cardUpgradePoint)).toBe(1234);
    expect(sGGame.localModel.localData.playerInfo.loginTimes).toBe(++loginTimes);
    expect(sGGame.localModel.localData.config.beginningShown).toBe(true);
    expect(sGGame.localModel.getModule(LocalInfo).getPlayDayCountForReport()).toBe('0');
    await bench.run(2);
  }
  expect(storedTables(bench).playerInfo.loginTimes).toBe(loginTimes);
});

test('without a network, the launch offers to try again and then continues', async () => {
  let online = false;
  vi.doMock('../bundles/game', async (original) => {
    const { game } = await original<typeof import('../bundles/game')>();
    return {
      get game() {
        if (!online) throw new Error('no network');
        return game;
      },
    };
  });
  onTestFinished(() => void vi.doUnmock('../bundles/game'));
  const bench = await openGame({ tolerant: true });
  bench.host.canRestart = async () => online;
  for (let tries = 0; tries < 2; tries++) {
    await bench.waitFor('message_box_ui');
    await bench.run(0.5);
    expect(String(await bench.read('message_box_ui'))).toContain('网络');
    online = tries > 0;
    await bench.tap('message_box_ui/confirm2');
  }
  await bench.waitFor('intro_animation/skip');
  expect(bench.host.restarts).toBe(0);
});

test('the launch continues if pictures and the splash ad never arrive, and can request the configuration and the time again', async () => {
  const showSplashAd = vi.fn();
  vi.doMock('../platform/vm_splash_ad', async (original) => {
    const module = await original<typeof import('../platform/vm_splash_ad')>();
    Object.assign(module.VMSplashAd.prototype, { showSplashAd });
    return module;
  });
  onTestFinished(() => void vi.doUnmock('../platform/vm_splash_ad'));
  const bench = await openGame();
  const never = () => new Promise<void>(() => {});
  Object.assign(bench.host, { loadSheet: never, picturesShown: never });
  const { sThirdPlatformUtil } = await import('../platform/third_platform_util');
  const { sClientConfig } = await import('../platform/client_config');
  sClientConfig.config.verifyTime = true;
  const config = vi.spyOn(sThirdPlatformUtil, 'fetchConfig').mockImplementationOnce(() => {});
  const time = vi.spyOn(sThirdPlatformUtil, 'fetchNetworkTime').mockImplementationOnce(() => {});
  for (const asked of [config, time]) {
    await bench.until(() => asked.mock.calls.length);
    await bench.waitFor('message_box_ui');
    await bench.tap('message_box_ui/confirm2');
    expect(asked).toHaveBeenCalledTimes(2);
  }
  await bench.waitFor('launch_login');
  expect(showSplashAd).toHaveBeenCalled();
});

test('while the pictures behind the splash load, the splash grows and the code loads', async () => {
  let arrive = () => {};
  const pictures = new Promise<void>((done) => {
    arrive = done;
  });
  vi.doMock('./pictures_shown', () => ({ picturesShown: () => pictures }));
  onTestFinished(() => void vi.doUnmock('./pictures_shown'));
  const bench = await openGame();
  const { assets } = await import('../engine/assets');
  await bench.run(2);
  expect(assets.getBundle('game')).toBeTruthy();
  expect([bench.get('splash').scale, bench.get('splash_root').opacity]).toEqual([1, 255]);
  arrive();
  await bench.run(0.4);
  expect(bench.find('splash_root')).toBeNull();
});

test('if code does not arrive, a message offers to restart, and disappears when the code arrives', async () => {
  let arrive = () => {};
  vi.doMock('../bundles/game', async (original) => {
    await new Promise<void>((done) => {
      arrive = done;
    });
    return original();
  });
  onTestFinished(() => void vi.doUnmock('../bundles/game'));
  let bench = await openGame();
  bench.frameTime = 0.5;
  await bench.waitFor('message_box_ui', 60);
  await bench.tap('message_box_ui/confirm2');
  expect(bench.host.restarts).toBe(1);

  bench = await openGame();
  bench.frameTime = 0.5;
  await bench.waitFor('message_box_ui', 60);
  arrive();
  await bench.waitFor('launch_login');
  expect([bench.find('message_box_ui'), bench.host.restarts]).toEqual([null, 0]);
});

test('if the game needs the server, a refused login shows a message and can be tried again', async () => {
  const bench = await openGame();
  await bench.waitFor('launch_login');
  const { sGGame, sGUI } = await game();
  const { sClientConfig } = await import('../platform/client_config');
  sGGame.weakLoginMode = false;
  sClientConfig.config.onlineGame = true;
  await bench.waitFor('message_box_ui');
  await bench.tap('message_box_ui/confirm2');
  await bench.waitFor('launch_login/login');
  expect(sGUI.isLoading()).toBe(false);
});

test('an unreadable save is read again, and replaces the new game when it becomes readable', async () => {
  const played = await firstStart();
  await played.run(2);
  const { save } = played;
  const bench = await openGame({ save });
  const { storage } = bench.host;
  const readItem = storage.readItem.bind(storage);
  storage.readItem = () => undefined;
  for (const answer of ['confirm', 'cancel']) {
    await bench.waitFor('message_box_ui');
    await bench.run(0.5);
    expect(String(await bench.read('message_box_ui'))).toContain('存档');
    await bench.tap(`message_box_ui/${answer}`);
  }
  await bench.waitFor('intro_animation/skip');
  expect(bench.save).toEqual(save);
  storage.readItem = readItem;
  await bench.tap('intro_animation/skip');
  await bench.until(inMain(bench), 'the main view');
  expect((await game()).sGGame.localModel.localData.config.beginningShown).toBe(true);
  expect(storedTables(bench).playerInfo.loginTimes).toBe(storedTables(played).playerInfo.loginTimes + 1);
});

test('the sounds of the intro end when the player skips it', async () => {
  const bench = await openGame();
  const playing: string[] = [];
  bench.host.audio.play = ([{ file }]) => {
    playing.push(file);
    const stop = () => void playing.splice(playing.indexOf(file), 1);
    return { hasStarted: true, volume: 1, pause() {}, resume() {}, stop };
  };
  const isHeard = () => playing.some((file) => file.includes('beginning_bonfire'));
  await bench.until(isHeard, 'the fire is heard');
  await bench.tap('intro_animation/skip');
  expect(isHeard()).toBe(false);
});

test('if the browser refuses to save, the player is warned once and can play', async () => {
  const bench = await openGame();
  const { storage } = bench.host;
  const setItem = storage.setItem.bind(storage);
  storage.setItem = () => false;
  // It isn't offered, because a reload would lose the progress.
  Object.assign(bench.host, { hasNewVersion: true });
  await bench.waitFor('message_box_ui');
  await bench.run(5);
  expect(String(await bench.read('message_box_ui'))).toContain('存不了进度');
  await bench.tap('message_box_ui/confirm2');
  await bench.waitFor('intro_animation/skip');
  await bench.tap('intro_animation/skip');
  await bench.until(inMain(bench), 'the main view');
  await bench.run(10);
  expect([bench.find('message_box_ui'), bench.save.user_data_with_version_zelk_local]).toEqual([
    null,
    undefined,
  ]);
  storage.setItem = setItem;
  await bench.run(1.1);
  expect(storedTables(bench).config.beginningShown).toBe(true);
});

test('if saving fails later, the player is warned after some seconds', async () => {
  const bench = await firstStart();
  const { storage } = bench.host;
  const setItem = storage.setItem.bind(storage);
  const refuse = async (seconds: number) => {
    storage.setItem = () => false;
    await bench.run(seconds);
    storage.setItem = setItem;
    return !!bench.find('message_box_ui');
  };
  expect(await refuse(3)).toBe(false);
  await bench.run(5);
  expect(await refuse(8)).toBe(true);
  await bench.tap('message_box_ui/confirm2');
  expect(await refuse(8)).toBe(false);
});

test('a new version is offered after a battle, and again later if there is no network', async () => {
  const bench = await firstStart();
  const { sGViewModel } = await game();
  const { VMBattle } = await import('../battle/vm_battle');
  const battles = sGViewModel.getModule(VMBattle);
  battles.enterBattleStage();
  Object.assign(bench.host, { hasNewVersion: true, canRestart: async () => false });
  await bench.run(5);
  expect(bench.find('message_box_ui')).toBeNull();
  battles.exitBattleStage();
  await bench.waitFor('message_box_ui');
  await bench.tap('message_box_ui/confirm2');
  await bench.run(5);
  expect([bench.find('message_box_ui'), bench.host.restarts]).toEqual([null, 0]);
  bench.host.canRestart = async () => true;
  bench.frameTime = 1;
  await bench.waitFor('message_box_ui', 900);
  await bench.tap('message_box_ui/confirm2');
  expect(bench.host.restarts).toBe(1);
});

test('after a lost session, the launch scene opens and leads back into the game', async () => {
  const bench = await firstStart();
  const { sGViewModel, sGUI, VMApp } = await game();
  sGViewModel.getModule(VMApp).enterLaunchScene();
  await bench.waitFor('launch_login');
  await bench.until(inMain(bench), 'the main view');
  expect(sGUI.getTopName()).toBe('map_home_bottom');
});

test('an absence of more than 300 seconds is announced once, a shorter one is not', async () => {
  let bench = await firstStart();
  await bench.run(2);
  for (const [away, announced] of [
    [3600, 3600],
    [280, 0],
  ]) {
    bench.host.advance(away * 1000);
    bench = await nextStart(bench);
    const { sGGame, LocalInfo } = await game();
    const { offlineDuration } = sGGame.localModel.getModule(LocalInfo);
    expect(Math.abs(offlineDuration - announced)).toBeLessThan(15);
    await bench.run(2);
  }
});

test('after the device date was set ahead and then corrected, new days still start', async () => {
  const day = 86400_000;
  let bench = await firstStart();
  const today = bench.host.now();
  /** Plays for a moment `days` days from today, and returns how many days the game's clock is ahead. */
  const visit = async (days: number) => {
    bench = await nextStart(bench, today + days * day);
    await bench.run(8);
    const { sGTime } = await game();
    return (sGTime.timestamp() - bench.host.now()) / day;
  };
  expect(await visit(30.5)).toBeCloseTo(0, 1);
  expect(await visit(0.1)).toBeCloseTo(30.4, 1);
  expect(await visit(1.1)).toBeCloseTo(30, 1);
  expect(await visit(1.1)).toBeCloseTo(30, 1);
  expect(await visit(2.1)).toBeCloseTo(30, 1);
  // The device's date has reached the game's date, so the difference is 0.
  expect(await visit(40)).toBeCloseTo(0, 1);
  expect(await visit(39.9)).toBeCloseTo(0.1, 1);
});

test('after the device date was corrected while the game is open, no years are skipped and new days still start', async () => {
  const day = 86400_000;
  let bench = await firstStart();
  const today = bench.host.now();
  const sleep = async (daysLater: number) => {
    bench.host.show(false);
    bench.host.sleep(daysLater * day);
    bench.host.show(true);
    await bench.run(8);
    const { sGTime } = await game();
    return (sGTime.timestamp() - today) / day;
  };
  // The device's date was set back, for example by an empty battery.
  bench = await nextStart(bench, today - 900.5 * day);
  expect(await sleep(2)).toBeCloseTo(1.5, 1);
  expect(await sleep(901.5)).toBeCloseTo(3, 1);
  // The date is set ahead and back, and the game stays open for days.
  expect(await sleep(30)).toBeCloseTo(33, 1);
  expect(await sleep(-30.5)).toBeCloseTo(33, 1);
  await sleep(2);
  expect(await sleep(2)).toBeCloseTo(34.5, 1);
  bench = await nextStart(bench, bench.host.now() + 5 * day);
  expect(await sleep(0)).toBeCloseTo(39.5, 1);
});

test('all five tabs work, also after another view has covered them, and show badges only with a reason', async () => {
  const bench = await firstStart();
  const { sGUI } = await game();
  const { sGNode } = await import('../ui/g_node');
  // A page with tabs of its own has the name of its visible tab.
  const pages = ['map_home_bottom', 'world_map', 'draw_card_root', 'card_root', 'arena_home'];
  const visitAll = async () => {
    for (const [i, page] of [...pages.entries()].reverse()) {
      await bench.tap(`main/toggle${i + 1}`);
      expect(sGUI.getTopName()).toBe(page);
      expect(bench.find(page)).toBeTruthy();
    }
  };
  await visitAll();
  // The daily check-in could be collected, but it isn't unlocked yet.
  await bench.tap('main/toggle2');
  await bench.run(0.3);
  expect(bench.find('main/toggle1/reddot')).toBeNull();
  const { LocalCurrency } = await import('../economy/local_currency');
  const { sCurrencyConfig } = await import('../data/currency_config');
  const { sGGame } = await game();
  const { buildingUpgradePoint } = sCurrencyConfig.config;
  sGGame.localModel.getModule(LocalCurrency).set(buildingUpgradePoint, 100_000);
  // A building can be upgraded now.
  await bench.waitFor('main/toggle1/reddot');
  await bench.tap('main/toggle1');
  sGUI.openStackUI('prefabs/ui/arena_home');
  await bench.run(0.1);
  expect(bench.find('main')).toBeNull();
  sGNode.destoryNode(bench.get('arena_home'));
  await bench.run(0.1);
  expect(sGUI.getTopName()).toBe('map_home_bottom');
  await visitAll();
});

test('until the pictures of a page are loaded, the previous page stays visible, and neither can be tapped', async () => {
  const bench = await firstStart();
  const { director } = await import('../engine/director');
  const { nodeAt } = await import('../engine/touch');
  Object.assign(bench.host, { loadSheet: () => new Promise<void>(() => {}) });
  // The second tab replaces a page that was never visible.
  for (const tab of ['main/toggle3', 'main/toggle4']) {
    await bench.tap(tab);
    expect([bench.find('card_root'), bench.find('draw_card_root')]).toEqual([null, null]);
    expect(director.lingering?.name).toBe('map_home_bottom');
    expect(nodeAt({ x: 360, y: 640 })).toBeNull();
  }
  await bench.run(0.7);
  expect(bench.find('card_root')).toBeNull();
  await bench.waitFor('card_root', 0.4);
  expect(director.lingering).toBeNull();
  expect(nodeAt({ x: 360, y: 640 })).not.toBeNull();
});

test('a page that a slow phone creates in several frames is shown when it is complete', async () => {
  const bench = await firstStart();
  const { director, directorEvent } = await import('../engine/director');
  vi.spyOn(director, 'isLate', 'get').mockReturnValue(true);
  const lands: boolean[] = [];
  director.on(directorEvent.afterUpdate, () => {
    if (bench.find('world_map')) lands.push(!!bench.find('world_map_age1'));
  });
  await bench.tap('main/toggle2');
  await bench.waitFor('world_map');
  await bench.run(0.2);
  expect(lands).not.toContain(false);
});

test('a page waits until all its nodes are drawn, but only for a limited time', async () => {
  const bench = await firstStart();
  const { director } = await import('../engine/director');
  // From now on, the game waits for a picture that only this test draws.
  director.changedNodes = [];
  await bench.tap('main/toggle2');
  await bench.tap('main/toggle1');
  // The home page was still on the screen, so it works again at once.
  expect([bench.find('map_home_bottom')?.name, director.lingering]).toEqual(['map_home_bottom', null]);
  await bench.tap('main/toggle2');
  await bench.run(0.5);
  expect(bench.find('world_map')).toBeNull();
  director.scene!.walk((node) => {
    node.view = {};
  });
  await bench.waitFor('world_map', 0.1);
  await bench.tap('main/toggle3');
  // The map was not drawn after it had become visible.
  expect(director.lingering?.name).toBe('map_home_bottom');
  await bench.run(0.7);
  expect(bench.find('draw_card_root')).toBeNull();
  await bench.waitFor('draw_card_root', 0.4);
});

test('Escape covers the game and stops its clock and the home base until Escape or a tap', async () => {
  const bench = await firstStart();
  const { sGGame, sGUI, sGTime, LocalInfo } = await game();
  const info = sGGame.localModel.getModule(LocalInfo);
  for (let round = 0; round < 5; round++) {
    info.onTimeElapse(10);
    bench.host.press('Escape');
    await bench.run(0.2);
    expect(sGUI.isLoading()).toBe(true);
    const frozen = sGTime.timestamp();
    const played = { ...sGGame.localModel.localData.playerInfo };
    expect(storedTables(bench).playerInfo).toEqual(played);
    await bench.run(3);
    expect(sGTime.timestamp()).toBe(frozen);
    expect(sGGame.localModel.localData.playerInfo).toEqual(played);
    bench.host.press('Escape');
    await bench.run(0.2);
    expect(sGUI.isLoading()).toBe(false);
    expect(sGTime.timestamp()).toBeGreaterThanOrEqual(frozen + 3000);
  }
  bench.host.press('Escape');
  await bench.run(0.2);
  const frozen = sGTime.timestamp();
  await bench.tap('loading_ui');
  await bench.run(1);
  expect([sGUI.isLoading(), sGTime.timestamp() > frozen]).toEqual([false, true]);
});

test('after the device has slept with the game open, that time counts as an absence', async () => {
  const bench = await firstStart();
  const { sGGame, sGTime, LocalInfo } = await game();
  bench.host.sleep(3600_000);
  await bench.run(1.1);
  expect(sGGame.localModel.getModule(LocalInfo).offlineDuration).toBeGreaterThanOrEqual(3600);

  bench.host.show(false);
  bench.host.sleep(3600_000);
  bench.host.show(true);
  expect(sGTime.timestamp()).toBe(bench.host.now());
});

test('Escape pressed at the login does not stop the clock of the game that follows', async () => {
  const bench = await openGame();
  await bench.waitFor('launch_login');
  bench.host.press('Escape');
  await bench.waitFor('intro_animation/skip');
  const { sGTime } = await game();
  const before = sGTime.timestamp();
  await bench.run(1);
  expect(sGTime.timestamp()).toBeGreaterThan(before);
});

test('after two scene changes within a second, no loading cover stays', async () => {
  const bench = await firstStart();
  const { sGViewModel, sGUI } = await game();
  const { VMGame } = await import('./vm_game');
  const vmGame = sGViewModel.getModule(VMGame);
  vmGame.enterMain();
  await bench.run(0.5);
  vmGame.enterMain(2);
  await bench.run(8);
  expect(bench.find('scene_loading')).toBeNull();
  expect(sGUI.isLoading()).toBe(false);
  expect(sGUI.getTopName()).toBe('draw_card_root');
});

test('the loading cover waits for the pictures below it, but only for a limited time', async () => {
  const bench = await firstStart();
  const { sGViewModel } = await game();
  const { VMGame } = await import('./vm_game');
  Object.assign(bench.host, { picturesShown: () => new Promise(() => {}) });
  sGViewModel.getModule(VMGame).enterMain();
  await bench.run(7);
  expect(bench.find('scene_loading')).toBeTruthy();
  await bench.run(3);
  expect(bench.find('scene_loading')).toBeNull();
});
