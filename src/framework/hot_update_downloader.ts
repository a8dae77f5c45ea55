/** What a native build must provide to update its files. Browsers have none. */
export interface HotUpdateMachine {
  /** A directory that the game may write to. */
  readonly writablePath: string;
  /** Folders in which the engine looks for files, in this order. */
  searchPaths: string[];
  /** The absolute path of a file of the installed game. */
  nativePath(file: string): string;
  readFile(path: string): Uint8Array;
  removeDirectory(path: string): void;
  createDownloader(options: DownloaderOptions): HotUpdateDownloader;
  stopAudio(): void;
  restartGame(): void;
}

export interface DownloaderOptions {
  storagePath: string;
  /** Negative if `remote` is newer. */
  compareVersions(local: string, remote: string): number;
  /** True if a downloaded file matches the manifest. */
  verify(path: string, asset: { md5: string; compressed: boolean }): boolean;
}

export interface Manifest {
  version: string;
  /** Address of the next manifest. */
  url: string;
  searchPaths: string[];
}

export interface HotUpdateDownloader {
  /** Null until it is loaded, and if it can't be read. */
  readonly localManifest: Manifest | null;
  readonly totalBytes: number;
  loadLocalManifest(path: string): void;
  onEvent: ((event: HotUpdateEvent) => void) | null;
  checkUpdate(): void;
  update(): void;
  downloadFailedAssets(): void;
}

export interface HotUpdateEvent {
  code:
    | 'noLocalManifest'
    | 'manifestDownloadFailed'
    | 'manifestParseFailed'
    | 'alreadyUpToDate'
    | 'newVersionFound'
    | 'progress'
    | 'updateFinished'
    | 'updateFailed'
    | 'updateError'
    | 'decompressError';
  message?: string;
  assetId?: string;
  downloadedBytes?: number;
  totalBytes?: number;
}
