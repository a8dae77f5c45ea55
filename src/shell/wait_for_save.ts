import { host } from '../engine/host';
import { severalTimes } from '../engine/retry';
import { sGGame } from '../framework/g_game';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';

/**
 * Calls `goOn` when the player's save can be read. If that takes long, the player can start without it. The save is then not
 * overwritten. Once it can be read, the game continues with it at the player's next tap.
 */
export function waitForSave(goOn: () => void): void {
  const { localModel } = sGGame;
  if (localModel.isReadable()) {
    goOn();
    return;
  }
  const look = async (): Promise<void> => {
    if (!localModel.isReadable()) throw new Error('the save cannot be read');
  };
  severalTimes(look).then(goOn, () => {
    const answered = (again: boolean): void => (again ? waitForSave(goOn) : goOn());
    sGUI.openMessageBoxOKCancelUI(i18n.t('save.cannotRead'), answered);
  });
}

/** Tells a new player on an iPhone's home screen that his progress in Safari isn't lost. */
export function greetOnHomeScreen(goOn: () => void): void {
  if (host.isOnHomeScreen && sGGame.localModel.isNew())
    sGUI.openMessageBoxOKUI(i18n.t('save.onHomeScreen'), goOn);
  else goOn();
}
