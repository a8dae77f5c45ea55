import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';

/** Battles open in a later version: until then every way into one says so. */
export class VMBattle extends GModule {
  hasFubenAnythingToDo(): boolean {
    return false;
  }

  enterBattleStage(): void {
    this.announce();
  }

  openSweepUI(): void {
    this.announce();
  }

  private announce(): void {
    sGViewModel.getModule(VMUI).addMessageTip(i18n.t('ui.battleComesLater'));
  }
}
