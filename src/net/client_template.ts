import type { GClientModel } from '../framework/g_client_model';
import { sGGameData } from '../framework/g_game_data';
import { sGGameDataType } from '../framework/g_game_data_type';
import { GModule } from '../framework/g_module';

export class PlayerInfoRecord {
  /** The player's id. */
  oid = 0;
  name = '';
  sex = 0;
  headURL = '';
  createTime = '';
  loginTime = '';
  logoutTime = '';
  silencedTime = '';
  topStageLevel = 0;
}

/** Base class for client modules that read one of the game server's tables. */
export class ClientTemplate<T extends object = PlayerInfoRecord> extends GModule {
  protected readonly table: string = 'playerTemplate';
  private clientModel!: GClientModel;

  protected makeRecord(): object {
    return new PlayerInfoRecord();
  }

  override init(clientModel: GClientModel): void {
    this.clientModel = clientModel;
    sGGameData.addTable(sGGameDataType.remote, this.table, this.makeRecord());
  }

  /** Undefined until the player has joined. */
  getData(): T | undefined {
    return this.clientModel.remoteData?.[this.table];
  }
}
