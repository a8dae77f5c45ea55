import { assets } from '../engine/assets';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';

/** Ends when the part of the game is there: without a network the player is told, and tries again by a touch. */
export function fetchBundle(name: string): Promise<void> {
  return new Promise((arrived) => {
    const fetch = () =>
      assets.loadBundle(name, (_error, bundle) => {
        if (bundle) arrived();
        else sGUI.openMessageBoxOKUI(i18n.t('loading.noNetwork'), fetch, true);
      });
    fetch();
  });
}
