import type { GEventTarget } from './g_event_target';
import type { Tables } from './g_game_data';
import { sGGameDataType } from './g_game_data_type';
import { sGLocalModelEvent } from './g_local_model_event';
import { GSavedModel } from './g_saved_model';
import { LocalBaseInfo } from './local_base_info';

/** The player's progress: every local model of the game, saved once a second while the player is in the game. */
export class GLocalModel extends GSavedModel {
  /** The game is covered because the player has turned to something else: its modules get no updates. */
  isSuspended = false;
  private inGame = false;

  constructor(events: GEventTarget) {
    super(events, sGGameDataType.local, 'local', ['load', 'beforeStart', 'start', 'afterStart']);
  }

  /** The live tables by name; the same objects until the save is loaded anew. */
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

  /** Keeps a copy of the save under another name. */
  putAside(): void {
    this.save();
    this.database.putAside();
  }

  /** Empties the save; the `reload` that follows builds a new game. */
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
