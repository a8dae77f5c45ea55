import { VMBattle } from '../battle/vm_battle';
import { host } from '../engine/host';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { VMApp } from './vm_app';

/** Seconds until the message comes again if the player has closed it, or if there was no network. */
const pause = 600;

/** Asks the player to load a new version of the game when it has replaced pictures of this one. */
export class VMNewVersion extends GModule {
  private message: Node | null = null;
  private secondsLeft = 0;

  override update1(seconds: number): void {
    this.secondsLeft -= seconds;
    if (!host.hasNewVersion || this.secondsLeft > 0 || this.message?.isValid || !this.canReload) return;
    const answer = async (confirmed: boolean): Promise<void> => {
      this.secondsLeft = pause;
      // The player may start a battle while the server answers.
      if (confirmed && (await host.canRestart()) && this.canReload) host.restart();
    };
    this.message = sGUI.openMessageBoxOKUI(i18n.t('hotUpdate.updateTip'), answer, true);
  }

  /** False if the player would lose a battle or progress that the storage refuses. */
  private get canReload(): boolean {
    const isPlaying = sGViewModel.getModule(VMApp).isInGameScene && !sGUI.isLoading();
    const isSaved = sGGame.localModel.database.refusedSince === undefined;
    return isPlaying && isSaved && !sGViewModel.getModule(VMBattle).isBusy;
  }
}
