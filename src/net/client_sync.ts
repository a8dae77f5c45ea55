import type { GClientModel } from '../framework/g_client_model';
import { GModule } from '../framework/g_module';
import { ClientNetwork } from './client_network';

/** Fetches what the server holds of this player, and hears of its changes. */
export class ClientSync extends GModule {
  /** The player's data has come since he joined. */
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

  /** Answers 0, 1 when the server had no data, and -1 when it did not answer. */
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

  /** Asks for what has changed; it is applied before the callback. */
  requestSyncDirty(callback: () => void): void {
    this.network.slientRequest('Player.RequestSyncDirty', {}, () => callback());
  }

  /** Fetches everything anew. */
  _requestGuildSync(callback: (code: number) => void): void {
    this.network.request('Player.RequestSyncPlayer', {}, (_command, _rid, { syncData }) => {
      if (syncData) this.clientModel.fullSyncRemoteData(syncData);
      this.isDataOnline = true;
      callback(0);
    });
  }
}
