/*
 * Runs GHotUpdate against a machine and a downloader that exist only in memory. The fake
 * downloader answers each call at once through onEvent, so a test can check the outcome on the
 * next line. A test passes the machine in with _initHotUpdate, and then calls checkClearPatch
 * before it checks for an update.
 */
import { md5 } from 'js-md5';
import { beforeEach, expect, test, vi } from 'vitest';
import { HeadlessHost } from '../engine/headless_host';
import { host, setHost } from '../engine/host';
import { GHotUpdate } from './g_hot_update';
import type {
  DownloaderOptions,
  HotUpdateDownloader,
  HotUpdateEvent,
  HotUpdateMachine,
  Manifest,
} from './hot_update_downloader';

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(console, 'info').mockImplementation(() => {});
  setHost(new HeadlessHost());
});

class FakeDownloader implements HotUpdateDownloader {
  localManifest: Manifest | null = null;
  totalBytes = 100;
  onEvent: ((event: HotUpdateEvent) => void) | null = null;
  options!: DownloaderOptions;
  manifestUrl = 'https://example.com/version.manifest';

  loadLocalManifest(): void {
    this.localManifest = { version: '1.0.3.12', url: this.manifestUrl, searchPaths: ['patch/'] };
  }
  checkUpdate(): void {
    const newer = this.options.compareVersions(this.localManifest!.version, '1.0.3.13') < 0;
    this.onEvent!({ code: newer ? 'newVersionFound' : 'alreadyUpToDate' });
  }
  /**
   * Fails halfway, so an update can only finish through downloadFailedAssets.
   */
  update(): void {
    this.onEvent!({ code: 'progress', downloadedBytes: 50, totalBytes: 100 });
    this.onEvent!({ code: 'updateFailed' });
  }
  downloadFailedAssets(): void {
    this.onEvent!({ code: 'updateFinished' });
  }
}

function installed() {
  const downloader = new FakeDownloader();
  const machine = {
    writablePath: '/data/',
    searchPaths: ['assets/'],
    nativePath: (file: string) => file,
    readFile: () => new Uint8Array([1, 2]),
    removeDirectory: vi.fn(),
    // Returns the downloader that the test already holds, and keeps the options on it, so that a
    // test can call compareVersions and verify itself.
    createDownloader: (options: DownloaderOptions) => Object.assign(downloader, { options }),
    stopAudio: vi.fn(),
    restartGame: vi.fn(),
  } satisfies HotUpdateMachine;
  return { update: new GHotUpdate(), downloader, machine };
}

test('nothing happens while hot updates are off', () => {
  // The machine isn't passed to the update here, so each call has to return without an effect.
  const { update } = installed();
  const callback = vi.fn();
  update.init();
  update.checkHotUpdate(callback);
  update.hotUpdate(callback);
  update.retry();
  update.restart();
  expect([update.checkApp(callback), update.checkClearPatch('m')]).toEqual([false, false]);
  expect(callback).not.toHaveBeenCalled();
});

test('a failed update can be tried again, and then restarts the game with the new files', () => {
  const { update, downloader, machine } = installed();
  update._initHotUpdate(machine);
  expect(update.checkClearPatch('project.manifest')).toBe(false);
  const events: string[] = [];
  const note = (event: HotUpdateEvent) => events.push(event.code);
  update.checkHotUpdate(note);
  update.hotUpdate(note);
  // The update has failed at this point, so this call must not restart the game.
  update.restart();
  expect(machine.restartGame).not.toHaveBeenCalled();
  update.retry();
  update.restart();
  expect(events).toEqual(['newVersionFound', 'progress', 'updateFailed', 'updateFinished']);
  expect(machine.restartGame).toHaveBeenCalledOnce();
  // The patch folder has to come first, because the engine searches in this order and would
  // otherwise find the installed files.
  expect(machine.searchPaths).toEqual(['patch/', 'assets/']);

  const { compareVersions, verify } = downloader.options;
  // Versions that differ in the third number count as equal, and so does an empty version, so
  // neither leads to an update.
  expect([compareVersions('1.0.3.12', '1.0.4.13'), compareVersions('', '1.0.3.1')]).toEqual([0, 0]);
  // The machine's readFile gives these two bytes for any path.
  const digest = md5(new Uint8Array([1, 2]));
  expect([
    verify('f', { md5: digest, compressed: false }),
    verify('f', { md5: '0', compressed: false }),
  ]).toEqual([true, false]);
});

test('a patch that is older than the installed application is removed', () => {
  const { update, machine } = installed();
  update._initHotUpdate(machine);
  host.storage.setItem('AppVersion', '1.0.3.12');
  expect(update.checkClearPatch('project.manifest')).toBe(false);
  host.storage.setItem('AppVersion', '1.1.0.0');
  expect(update.checkClearPatch('project.manifest')).toBe(true);
  expect(machine.removeDirectory.mock.calls.flat()).toEqual([
    '/data/zelk-remote-asset',
    '/data/zelk-remote-asset_temp/',
  ]);
});

test('a manifest without "https" is not used', () => {
  const { update, downloader, machine } = installed();
  // Must be set before the manifest is loaded, because loadLocalManifest copies the address into
  // it.
  downloader.manifestUrl = 'http://example.com/version.manifest';
  update._initHotUpdate(machine);
  update.checkClearPatch('project.manifest');
  const callback = vi.fn();
  update.checkHotUpdate(callback);
  expect(callback).toHaveBeenCalledWith({ code: 'noLocalManifest' });
});
