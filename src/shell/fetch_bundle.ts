import { assets } from '../engine/assets';
import { host } from '../engine/host';
import type { Node } from '../engine/node';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';

/** Milliseconds after which a message is shown. Long, because slow networks need time for a bundle. */
const patience = 30_000;

/** Resolves when the bundle is loaded. If there is no network, a message lets the player try again. */
export function fetchBundle(name: string): Promise<void> {
  const tell = (tryAgain: () => void) => sGUI.openMessageBoxOKUI(i18n.t('loading.noNetwork'), tryAgain, true);
  return new Promise((arrived) => {
    const fetch = (isRetry: boolean) => {
      let box: Node | null = null;
      const stopWaiting = host.setTimer(() => {
        // Restarts, because a browser doesn't request a file again while it still waits for it.
        box = tell(() => host.restart());
      }, patience);
      assets.loadBundle(name, async (_error, bundle) => {
        // Firefox and Safari never request a failed file again, and a new version has other files.
        if (!bundle && isRetry && (await host.canRestart())) return host.restart();
        stopWaiting();
        if (box) sGNode.destoryNode(box);
        if (bundle) arrived();
        else tell(() => fetch(true));
      });
    };
    fetch(false);
  });
}
