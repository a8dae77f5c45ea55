/*
 * Drives a downloader that patches the installed files, and keeps the flags that decide which step
 * may run next. `_initHotUpdate` must come first, as it supplies the machine and the downloader;
 * `checkClearPatch` then provides the manifest address that the later steps load from. A check or
 * download reports through the downloader's single event handler, which updates the flags before
 * it passes the event to the caller. A failed download opens the way for `retry`, and a finished
 * one or a removed patch for `restart`.
 */
import { md5 } from 'js-md5';
import { host } from '../engine/host';
import { sGLog } from './g_log';
import type { HotUpdateDownloader, HotUpdateEvent, HotUpdateMachine } from './hot_update_downloader';

type Callback = (event: HotUpdateEvent) => void;

const appVersionKey = 'AppVersion';
/**
 * Holds a JSON array of paths, written by `restart` and removed together with the patch.
 */
const searchPathsKey = 'HotUpdateSearchPaths';
const manifestFailed = 'Fail to download manifest file, hot update skipped.';

/** Log lines for the events that end a check or an update without a new version. */
const endings: Partial<Record<HotUpdateEvent['code'], string>> = {
  noLocalManifest: 'No local manifest file found, hot update skipped.',
  manifestDownloadFailed: manifestFailed,
  manifestParseFailed: manifestFailed,
  alreadyUpToDate: 'Already up to date with the latest remote version.',
};

/** Lets a native build download new files without a store release. Off, because nothing calls `_initHotUpdate`. */
export class GHotUpdate {
  /** Version of the files in use. */
  version = '';
  private manifestUrl = '';
  private _hotUpdateEnabled = false;
  /**
   * True from the start of a check or download until an event ends it. Errors of single files
   * don't end it.
   */
  private _updating = false;
  /**
   * Set by `updateFailed` and used up by the next `retry`, so one failure allows one retry.
   */
  private _canRetry = false;
  private _needRestart = false;
  private _storagePath = '';
  private machine?: HotUpdateMachine;
  private _am?: HotUpdateDownloader;

  init(): void {
    this._hotUpdateEnabled = false;
  }

  hotUpdateEnabled(): boolean {
    return this._hotUpdateEnabled;
  }

  _initHotUpdate(machine: HotUpdateMachine): void {
    this._hotUpdateEnabled = true;
    this._needRestart = false;
    this.machine = machine;
    // Joined without a separator, so `writablePath` must end with one.
    this._storagePath = `${machine.writablePath}zelk-remote-asset`;
    sGLog.info('hot update Storage path for remote asset : ', this._storagePath);
    this._am = machine.createDownloader({
      storagePath: this._storagePath,
      compareVersions,
      verify: (path, asset) => {
        // `md5` returns lower-case hex, so the expected hash is lowered too; otherwise one in
        // capitals would never match.
        const matches = md5(machine.readFile(path)) === asset.md5.toLowerCase();
        if (matches) sGLog.info(`Verification passed : ${path}${asset.compressed ? '' : ` (${asset.md5})`}`);
        return matches;
      },
    });
    sGLog.info('hot update is ready, please check or directly update.');
  }

  /** Reports whether the player must install a new application first. Always false so far. */
  checkApp(callback: (required: boolean) => void): false | undefined {
    // When this returns false the callback isn't called, so the caller has to go on by itself.
    if (!this._hotUpdateEnabled) return false;
    sGLog.info('hot update check app');
    callback(false);
  }

  /** Removes a patch that is older than the installed application. Returns true if the game must restart. */
  checkClearPatch(manifest: string): boolean {
    if (!this._hotUpdateEnabled) return false;
    // Kept even if the method stops at the next line, because `loadManifest` needs it later.
    this.manifestUrl = manifest;
    if (this._updating) return false;
    const local = this.loadManifest(true);
    if (!local) return false;
    const appVersion = host.storage.getItem(appVersionKey);
    sGLog.info(`hot update check patch local version ${local.version} and app version ${appVersion}`);
    this.version = local.version;
    // Without a stored application version there is nothing to compare, and the patch stays.
    if (!appVersion || !isNewer(appVersion, local.version)) return false;
    this.machine!.removeDirectory(this._storagePath);
    this.machine!.removeDirectory(`${this._storagePath}_temp/`);
    host.storage.removeItem(searchPathsKey);
    this._needRestart = true;
    sGLog.info('hot update remove patch dir');
    return true;
  }

  /** Checks for a new version. The callback gets every event. */
  checkHotUpdate(callback: Callback): void {
    if (!this._hotUpdateEnabled || !this._am) return;
    sGLog.info('hot update check hot update');
    if (!this.loadManifest()) {
      callback({ code: 'noLocalManifest' });
      return;
    }
    this._updating = true;
    this._am.onEvent = (event) => {
      const found = event.code === 'newVersionFound';
      if (found) sGLog.info(`New version found, please try to update. (${this._am!.totalBytes})`);
      // Must run before the callback. The callback may call `hotUpdate` at once, which refuses to
      // start while `_updating` is true, and a later `finish` would remove the handler that
      // `hotUpdate` has just set.
      if (found || this.logEnding(event)) this.finish();
      callback(event);
    };
    this._am.checkUpdate();
  }

  /** Downloads the new version. The callback gets every event. */
  hotUpdate(callback: Callback): void {
    if (!this._hotUpdateEnabled || !this._am || this._updating) return;
    sGLog.info('hot update do hot update');
    if (!this.loadManifest()) {
      callback({ code: 'noLocalManifest' });
      return;
    }
    this._updating = true;
    this._am.onEvent = (event) => {
      // The flags change first, so the callback can already call `retry` on a failure or `restart`
      // on success.
      this.updateEvent(event);
      callback(event);
    };
    this._am.update();
  }

  /** Downloads the failed files again. */
  retry(): void {
    if (this._updating || !this._canRetry) return;
    sGLog.info('hot update retry hot update');
    this._canRetry = false;
    this._updating = true;
    // Sets no handler: the one from `hotUpdate` is still in place, because `updateFailed` doesn't
    // go through `finish`.
    this._am!.downloadFailedAssets();
  }

  /** Restarts the game with the updated files. */
  restart(): void {
    if (!this._needRestart || !this.machine || !this._am) return;
    sGLog.info('hot update restart');
    this._am.onEvent = null;
    // The manifest's paths go before the present ones: ["a/"] and ["b/"] give ["a/", "b/"].
    const paths = [...(this._am.localManifest?.searchPaths ?? []), ...this.machine.searchPaths];
    host.storage.setItem(searchPathsKey, JSON.stringify(paths));
    this.machine.searchPaths = paths;
    this.machine.stopAudio();
    this.machine.restartGame();
  }

  private updateEvent(event: HotUpdateEvent): void {
    if (this.logEnding(event)) {
      this.finish();
    } else if (event.code === 'updateFinished') {
      sGLog.info(`Update finished. ${event.message ?? ''}`);
      this._updating = false;
      this._needRestart = true;
    } else if (event.code === 'updateFailed') {
      sGLog.info(`Update failed. ${event.message ?? ''}`);
      this._updating = false;
      this._canRetry = true;
    } else if (event.code === 'updateError' || event.code === 'decompressError') {
      // Only logged. The downloader goes on, and `_updating` stays true until a closing event
      // arrives.
      sGLog.info(`Asset update error: ${event.assetId}, ${event.message ?? ''}`);
    }
  }

  private logEnding(event: HotUpdateEvent): boolean {
    // Codes missing from `endings`, such as `newVersionFound`, give false here, which is why the
    // check tests for that one itself.
    const line = endings[event.code];
    if (line) sGLog.info(line);
    return !!line;
  }

  private finish(): void {
    this._am!.onEvent = null;
    this._updating = false;
  }

  /** The manifest of the installed files. Null if its address isn't "https". */
  private loadManifest(log = false) {
    const downloader = this._am!;
    // Loads at most until the downloader has a manifest; after that a changed `manifestUrl` has no
    // effect here.
    if (!downloader.localManifest && this.manifestUrl) {
      const path = this.machine!.nativePath(this.manifestUrl);
      if (log) sGLog.info(`hot update local local manifest ${path}`);
      downloader.loadLocalManifest(path);
    }
    const manifest = downloader.localManifest;
    return manifest?.url.startsWith('https://') ? manifest : null;
  }
}

export const sGHotUpdate = new GHotUpdate();

/** "1.0.3.12" becomes [1, 0, 3, 12]. An empty part is 0. */
const _getVersionCodeArray = (version: string) =>
  version.split('.').map((part) => Number.parseInt(part || '0', 10));

/** Compares the last of four numbers. Returns 0 if the first three differ: that needs a new application. */
function compareVersions(local: string, remote: string): number {
  sGLog.info('hot update version compare: local', local, 'remote', remote);
  const a = _getVersionCodeArray(local);
  const b = _getVersionCodeArray(remote);
  const comparable = a.length === 4 && b.length === 4 && a.slice(0, 3).every((part, i) => part === b[i]);
  return comparable ? a[3] - b[3] : 0;
}

function isNewer(appVersion: string, localVersion: string): boolean {
  const app = _getVersionCodeArray(appVersion);
  const local = _getVersionCodeArray(localVersion);
  if (app.length !== 4 || local.length !== 4) return false;
  const differing = app.findIndex((part, i) => part !== local[i]);
  return differing >= 0 && app[differing] > local[differing];
}
