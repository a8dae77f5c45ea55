import { VMBattle } from '../battle/vm_battle';
import { host } from '../engine/host';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';

/** Seconds. Shorter failures are ignored. */
const patience = 5;

/** Warns the player once that his progress can't be saved: at the login, or later outside a battle. */
export class VMSaveWarning extends GModule {
  /** Null until the player was warned. */
  private message: Node | null = null;

  get isOpen(): boolean {
    return !!this.message?.isValid;
  }

  override start(): void {
    // If the save cannot be read, the launch has just asked the player what to do.
    if (sGGame.localModel.isReadable()) this.warn(0);
  }

  override update1(): void {
    if (!sGViewModel.getModule(VMBattle).isBusy && !sGUI.isLoading()) this.warn(patience);
  }

  /** `seconds` is the minimum time for which saving must have failed. */
  private warn(seconds: number): void {
    const { refusedSince } = sGGame.localModel.database;
    if (this.message || refusedSince === undefined) return;
    if (host.ticks() - refusedSince < seconds * 1000) return;
    this.message = sGUI.openMessageBoxOKUI(i18n.t('save.cannotWrite'), undefined, true);
  }
}
