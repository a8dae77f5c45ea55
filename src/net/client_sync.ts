import type { GClientModel } from '../framework/g_client_model';
import { GModule } from '../framework/g_module';
import { ClientNetwork } from './client_network';

/** Loads the player's data from the server and receives its changes. */
export class ClientSync extends GModule {
  /** True when the player's data was loaded. */
  isDataOnline = false;
  private clientModel!: GClientModel;
  private network!: ClientNetwork;

  override init(clientModel: GClientModel): void {
    this.clientModel = clientModel;
    this.network = clientModel.getModule(ClientNetwork);
    this.network.registerHandler('Player.NotifySyncDirty', (_command, _rid, { data }) => {
      if (data) clientModel.dirtySyncRemoteData(data);
    });
  }

  /** The callback gets 0 on success, 1 if the server has no data, and -1 if it didn't answer. */
  reqeustSyncOnJoin(callback: (code: number) => void): void {
    this.isDataOnline = false;
    this.network.request(
      'AccountLogin.RequestSyncPlayer',
      {},
      (_command, _rid, { syncData }) => {
        if (syncData) this.clientModel.createRemoteData(syncData);
        this.isDataOnline = !!syncData;
        callback(syncData ? 0 : 1);
      },
      () => callback(-1),
    );
  }

  /** Loads the changed data and applies it before the callback. */
  requestSyncDirty(callback: () => void): void {
    this.network.slientRequest('Player.RequestSyncDirty', {}, () => callback());
  }

  /** Loads all data again. */
  _requestGuildSync(callback: (code: number) => void): void {
    this.network.request('Player.RequestSyncPlayer', {}, (_command, _rid, { syncData }) => {
      if (syncData) this.clientModel.fullSyncRemoteData(syncData);
      this.isDataOnline = true;
      callback(0);
    });
  }
}
