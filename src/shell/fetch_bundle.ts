import { assets } from '../engine/assets';
import { host } from '../engine/host';
import type { Node } from '../engine/node';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';

/** Milliseconds without an answer after which the player is told. Slow networks need a while for a part of the game. */
const patience = 30_000;

/** Ends when the part of the game is there: without a network the player is told, and tries again by a touch. */
export function fetchBundle(name: string): Promise<void> {
  const tell = (tryAgain: () => void) => sGUI.openMessageBoxOKUI(i18n.t('loading.noNetwork'), tryAgain, true);
  return new Promise((arrived) => {
    const fetch = (isRetry: boolean) => {
      let box: Node | null = null;
      const stopWaiting = host.setTimer(() => {
        // A browser does not ask twice for code that it still waits for.
        box = tell(() => host.restart());
      }, patience);
      assets.loadBundle(name, async (_error, bundle) => {
        // Firefox and Safari never ask again for code that has failed, and a new version has other files.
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
