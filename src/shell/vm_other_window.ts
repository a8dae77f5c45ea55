import { director, directorEvent } from '../engine/director';
import { host } from '../engine/host';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { VMApp } from './vm_app';

/** Milliseconds in which the save of a window that has just been left arrives. */
const lastWordTime = 500;

/**
 * The game may be open in several windows. The one that the player has turned to last saves; the others notice it,
 * write no more, and go on from that save as soon as the player turns to them again.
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
