import { expect, onTestFinished, test, vi } from 'vitest';
import { type Bench, openGame } from '../../tests/support/bench';
import type { HotUpdateDownloader, HotUpdateEvent } from '../framework/hot_update_downloader';

/** Opens a build that updates its own files. The test triggers the events of its downloader. */
async function openNativeBuild(save = {}) {
  const downloader = {
    localManifest: { version: '1.0.3.12', url: 'https://127.0.0.1/version.manifest', searchPaths: [] },
    totalBytes: 0,
    onEvent: null as HotUpdateDownloader['onEvent'],
    loadLocalManifest() {},
    checkUpdate: vi.fn(),
    update: vi.fn(),
    downloadFailedAssets: vi.fn(),
  };
  const restartGame = vi.fn();
  vi.doMock('../framework/g_hot_update', async (original) => {
    const module = await original<typeof import('../framework/g_hot_update')>();
    module.sGHotUpdate.init = () =>
      module.sGHotUpdate._initHotUpdate({
        writablePath: '/data/',
        searchPaths: [],
        nativePath: (file) => file,
        readFile: () => new Uint8Array(),
        removeDirectory() {},
        createDownloader: () => downloader,
        stopAudio() {},
        restartGame,
      });
    return module;
  });
  onTestFinished(() => void vi.doUnmock('../framework/g_hot_update'));
  const bench = await openGame({ save });
  await bench.until(() => bench.find('phase') && bench.texts('phase')[0] === '检查更新...');
  const tell = (event: HotUpdateEvent) => downloader.onEvent!(event);
  return { bench, downloader, restartGame, tell };
}

async function confirm(bench: Bench, question: string): Promise<void> {
  await bench.until(() => bench.texts().join('').replaceAll('\n', '').includes(question), question);
  await bench.run(0.5);
  await bench.tap('confirm2');
}

test('a new version is downloaded when the player agrees, again after an error, and then the game restarts', async () => {
  const { bench, downloader, restartGame, tell } = await openNativeBuild();
  tell({ code: 'newVersionFound' });
  await bench.run(1);
  expect(downloader.update).not.toHaveBeenCalled();
  await confirm(bench, '发现新的内容，请更新！');
  expect(downloader.update).toHaveBeenCalledOnce();

  const { ProgressBar } = await import('../engine/components');
  const bar = bench.get('progress').getComponentInChildren(ProgressBar)!;
  const shown = () => [bench.texts('phase')[0], bar.progress];
  tell({ code: 'progress' });
  expect(shown()).toEqual(['正在努力更新中...', 0]);
  for (const [downloadedBytes, size] of [
    [1024, '1024B'],
    [1048576, '1024.00KB'],
    [3_500_000, '3.34MB'],
  ] as const) {
    tell({ code: 'progress', downloadedBytes, totalBytes: 10_000_000 });
    expect(shown()).toEqual([`正在努力更新中...(${size}/9.54MB)`, downloadedBytes / 10_000_000]);
  }

  tell({ code: 'updateFailed' });
  await confirm(bench, '更新失败，请重试！');
  expect(downloader.downloadFailedAssets).toHaveBeenCalledOnce();
  tell({ code: 'updateFinished' });
  expect(shown()).toEqual(['正在努力更新中...(9.54MB/9.54MB)', 1]);
  await bench.run(0.2);
  expect(restartGame).toHaveBeenCalledOnce();
});

test('if a downloaded update is older than the application, the game restarts without it', async () => {
  const { downloader, restartGame } = await openNativeBuild({ AppVersion: '1.1.0.0' });
  expect(restartGame).toHaveBeenCalledOnce();
  expect(downloader.checkUpdate).not.toHaveBeenCalled();
});

test.each([
  { code: 'alreadyUpToDate', during: 'check' },
  { code: 'manifestDownloadFailed', during: 'check' },
  { code: 'manifestParseFailed', during: 'download' },
] as const)(
  'after $code in the $during the game starts on the files that it has',
  async ({ code, during }) => {
    const { bench, restartGame, tell } = await openNativeBuild();
    if (during === 'download') {
      tell({ code: 'newVersionFound' });
      await confirm(bench, '发现新的内容，请更新！');
    }
    await bench.run(1);
    expect(bench.texts('phase')).not.toContain('正在努力加载中...');
    tell({ code });
    await bench.waitFor('launch_login');
    expect(bench.texts('launch_login')).toContain('Res: v1.0.3.12');
    expect(restartGame).not.toHaveBeenCalled();
  },
);

test('the login waits until the privacy policy is accepted, and while the player reads the age rating', async () => {
  const launch = async (save = {}) => {
    const bench = await openGame({ save });
    const { sThirdPlatformUtil } = await import('../platform/third_platform_util');
    sThirdPlatformUtil.fetchConfig = (answer) => answer?.({ requirePrivacy: true });
    await bench.until(() => bench.find('policy_message_box') || bench.find('launch_login'));
    return bench;
  };
  let bench = await launch();
  await bench.tap('policy_message_box/more');
  await bench.tap('Bg/YesButton');
  await bench.run(15);
  expect(bench.find('launch_loading_without_hotupdate')).not.toBeNull();
  expect(bench.find('launch_login')).toBeNull();

  bench = await launch(bench.save);
  await bench.tap('policy_message_box/accept');
  await bench.waitFor('launch_login');
  expect(bench.find('policy_message_box')).toBeNull();

  bench = await launch(bench.save);
  expect(bench.find('policy_message_box')).toBeNull();
  await bench.tap('launch_login/age_rating');
  await bench.run(10);
  await bench.tap('fcn_bottom/ok');
  await bench.waitFor('intro_animation/skip');
});

test('an icon on an iPhone home screen tells a new player once where his progress from Safari is', async () => {
  const launch = async (save = {}) => {
    const bench = await openGame({ save });
    bench.host.isOnHomeScreen = true;
    return bench;
  };
  const bench = await launch();
  await confirm(bench, '打开 Safari 就能接着玩');
  await bench.waitFor('launch_login');
  await (await launch(bench.save)).waitFor('launch_login');
});
