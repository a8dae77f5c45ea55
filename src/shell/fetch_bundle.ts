import { assets } from '../engine/assets';
import { host } from '../engine/host';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';

/** Milliseconds without an answer after which the player is told. Slow networks need a while for a part of the game. */
const patience = 30_000;

/** Ends when the part of the game is there: without a network the player is told, and tries again by a touch. */
export function fetchBundle(name: string): Promise<void> {
  const tell = (tryAgain: () => void) => sGUI.openMessageBoxOKUI(i18n.t('loading.noNetwork'), tryAgain, true);
  // A browser does not ask twice for code that it still waits for.
  const beginAnew = () => {
    if (!assets.getBundle(name)) host.restart();
  };
  return new Promise((arrived) => {
    const fetch = () => {
      const stopWaiting = host.setTimer(() => tell(beginAnew), patience);
      assets.loadBundle(name, (_error, bundle) => {
        stopWaiting();
        if (bundle) arrived();
        else tell(fetch);
      });
    };
    fetch();
  });
}
