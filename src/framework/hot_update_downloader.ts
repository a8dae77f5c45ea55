/** What a native build brings for updating its files; browsers have nothing of the kind. */
export interface HotUpdateMachine {
  /** A directory that the game may write to. */
  readonly writablePath: string;
  /** Where the engine looks for files, first to last. */
  searchPaths: string[];
  /** The real path of a file of the installed game. */
  nativePath(file: string): string;
  readFile(path: string): Uint8Array;
  removeDirectory(path: string): void;
  createDownloader(options: DownloaderOptions): HotUpdateDownloader;
  stopAudio(): void;
  restartGame(): void;
}

export interface DownloaderOptions {
  storagePath: string;
  /** Below zero when the second version is newer. */
  compareVersions(local: string, remote: string): number;
  /** Whether a downloaded file is the one that the manifest lists. */
  verify(path: string, asset: { md5: string; compressed: boolean }): boolean;
}

export interface Manifest {
  version: string;
  /** Where the next manifest is fetched. */
  url: string;
  searchPaths: string[];
}

export interface HotUpdateDownloader {
  /** Nothing until one is loaded, or when it could not be read. */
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
