import { severalTimes } from '../engine/retry';
import { sGGame } from '../framework/g_game';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';

/**
 * Goes on once the player's save can be read. When that lasts, the player may begin without it: nothing is written
 * over it, and the game goes on from it as soon as it is there again.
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
