import { director, directorEvent } from '../engine/director';
import { host } from '../engine/host';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { VMApp } from './vm_app';

/** Milliseconds to wait for the save of the window that the player has just left. */
const lastWordTime = 500;

/**
 * Handles a game that is open in several windows. Only the window that the player used last saves. The others stop saving,
 * and load that save when the player returns to them.
 */
export class VMOtherWindow extends GModule {
  private isListening = false;

  override load(): void {
    if (this.isListening) return;
    this.isListening = true;
    director.on(directorEvent.fingerDown, this.catchUp, this);
    host.onVisible((visible) => {
      if (visible) host.setTimer(() => this.catchUp(), lastWordTime);
    });
  }

  private catchUp(): void {
    const { deviceModel, localModel } = sGGame;
    deviceModel.catchUp();
    if (localModel.catchUp()) sGViewModel.getModule(VMApp).showNewSave('otherWindow');
  }
}
