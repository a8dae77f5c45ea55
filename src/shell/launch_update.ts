/*
 * Takes a native build from the version check to either a restart or the normal start.
 * LaunchLoadingUI calls checkApp when the splash has ended; the check then leads to a question,
 * and the player's consent to the download. The preload begins only through goOn, so a path that
 * ends in a restart never calls it.
 */
import { host } from '../engine/host';
import { sGHotUpdate } from '../framework/g_hot_update';
import type { HotUpdateEvent } from '../framework/hot_update_downloader';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';

/** Shows the progress of the update. */
interface Display {
  showPhase(text: string, progress: number): void;
}

/** Events after which the game starts with its current files. */
const nothingToDo: HotUpdateEvent['code'][] = [
  'noLocalManifest',
  'manifestDownloadFailed',
  'manifestParseFailed',
  'alreadyUpToDate',
];

/** Updates the files of a native build before the game is loaded. */
export class LaunchUpdate {
  /** Returns undefined if updates are off. Currently they are off in all builds. */
  static create(manifest: string, display: Display, goOn: () => void): LaunchUpdate | undefined {
    // Without an instance, LaunchLoadingUI starts the preload itself at once.
    return sGHotUpdate.hotUpdateEnabled() && manifest ? new LaunchUpdate(manifest, display, goOn) : undefined;
  }

  private constructor(
    private readonly manifest: string,
    private readonly display: Display,
    private readonly goOn: () => void,
  ) {}

  checkApp(): void {
    this.display.showPhase(i18n.t('loading.checking'), 0);
    sGHotUpdate.checkApp((required) => {
      if (!required) this.checkUpdate();
    });
  }

  private checkUpdate(): void {
    this.display.showPhase(i18n.t('loading.checking'), 0);
    // Comes before the check for new files, and returns after the restart call so that no check
    // begins.
    if (sGHotUpdate.checkClearPatch(this.manifest)) {
      sGHotUpdate.restart();
      return;
    }
    sGHotUpdate.checkHotUpdate(({ code }) => {
      if (nothingToDo.includes(code)) {
        this.goOn();
      } else if (code === 'newVersionFound') {
        sGUI.openMessageBoxOKUI(i18n.t('hotUpdate.updateTip'), () => this.download());
        this.display.showPhase(i18n.t('loading.hotUpdating'), 0);
      }
    });
  }

  private download(): void {
    // Kept outside the callback, because updateFinished shows the total of the last progress
    // event.
    let total = 0;
    sGHotUpdate.hotUpdate((event) => {
      if (event.code === 'progress') {
        total = event.totalBytes ?? 0;
        this.showSizes(event.downloadedBytes ?? 0, total);
      } else if (event.code === 'updateFinished') {
        this.showSizes(total, total);
        host.setTimer(() => sGHotUpdate.restart(), 100);
      } else if (event.code === 'updateFailed') {
        // The events of the retry arrive in this same callback, so a later updateFinished still
        // restarts the game.
        sGUI.openMessageBoxOKUI(i18n.t('hotUpdate.updateRetryTip'), () => sGHotUpdate.retry());
      } else if (nothingToDo.includes(event.code)) {
        this.goOn();
      }
    });
  }

  private showSizes(done: number, total: number): void {
    // Without a known total the previous text stays, and the division by zero is avoided.
    if (total <= 0) return;
    const text = `${i18n.t('loading.hotUpdating')}(${sizeText(done)}/${sizeText(total)})`;
    this.display.showPhase(text, done / total);
  }
}

/** Note: 1048576 bytes are shown as 1024.00KB. */
function sizeText(bytes: number): string {
  // Both limits are exclusive: 1024 gives "1024B", and 3500000 / 1048576 gives "3.34MB".
  if (bytes > 1048576) return `${(bytes / 1048576).toFixed(2)}MB`;
  if (bytes > 1024) return `${(bytes / 1024).toFixed(2)}KB`;
  return `${bytes}B`;
}
