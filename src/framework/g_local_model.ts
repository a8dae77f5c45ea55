import type { GEventTarget } from './g_event_target';
import type { Tables } from './g_game_data';
import { sGGameDataType } from './g_game_data_type';
import { sGLocalModelEvent } from './g_local_model_event';
import { GSavedModel } from './g_saved_model';
import { LocalBaseInfo } from './local_base_info';

/** All models of the player's progress. Saved once a second during the game. */
export class GLocalModel extends GSavedModel {
  /** True while the game is hidden. Its modules then get no updates. */
  isSuspended = false;
  private inGame = false;

  constructor(events: GEventTarget) {
    super(events, sGGameDataType.local, 'local', ['load', 'beforeStart', 'start', 'afterStart']);
  }

  /** The tables by name. The objects stay the same until the save is loaded again. */
  get localData(): Tables {
    return this.tables!;
  }

  protected get running(): boolean {
    return this.inGame && this.inited && !this.isSuspended;
  }

  enterGame(): void {
    this.inGame = true;
  }

  exitGame(): void {
    this.inGame = false;
  }

  /** Copies the save to another storage key. */
  putAside(): void {
    this.save();
    this.database.putAside();
  }

  /** Empties the save. Call `reload` after it, which starts a new game. */
  clear(): void {
    this.tables = undefined;
    this.database.clear();
  }

  protected override everySecond(seconds: number): void {
    this.forEachModule('update1', seconds);
    if (this.getModule(LocalBaseInfo).checkDailyClear()) {
      this.forEachModule('dailyClear');
      this.events.emit(sGLocalModelEvent.dailyClear);
    }
    this.save();
  }
}
