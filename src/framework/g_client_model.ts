import { type PlayerSync, sGData } from './g_data';
import { sGGameData, type Tables } from './g_game_data';
import { sGGameDataType } from './g_game_data_type';
import { sGLog } from './g_log';
import { GTickingModel } from './g_ticking_model';

/** The modules that talk to the game server, and the player's tables on the server. Nothing is saved here. */
export class GClientModel extends GTickingModel {
  /** The server's tables by name. Undefined until the first sync. */
  remoteData?: Tables;
  private inGame = false;

  protected get running(): boolean {
    return this.inGame && this.inited;
  }

  /** Creates `remoteData` from the first sync after joining. */
  createRemoteData(message: PlayerSync): void {
    this.remoteData = sGData.fullSyncProtobufToData(message, sGGameData.createData(sGGameDataType.remote));
    sGLog.info('createRemoteData', this.remoteData);
  }

  fullSyncRemoteData(message: PlayerSync): void {
    if (!this.hasData()) return;
    this.remoteData = sGData.fullSyncProtobufToData(message, sGGameData.createData(sGGameDataType.remote));
  }

  dirtySyncRemoteData(message: PlayerSync): void {
    if (this.hasData()) sGData.dirtySyncProtobufToData(message, this.remoteData!);
  }

  enterGame(): void {
    if (this.inGame) return;
    this.inGame = true;
    this.forEachModule('load');
    this.forEachModule('start');
  }

  exitGame(): void {
    if (!this.inGame) return;
    this.forEachModule('stop');
    this.forEachModule('unload');
    this.inGame = false;
  }

  private hasData(): boolean {
    if (!this.remoteData) sGLog.error('create player data double times!');
    return !!this.remoteData;
  }
}
