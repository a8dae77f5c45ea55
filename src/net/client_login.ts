import type { Message } from 'virtual:proto-messages';
import type { GClientModel } from '../framework/g_client_model';
import { sGDevice } from '../framework/g_device';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sClientConfig } from '../platform/client_config';
import { eAccountError } from './account_error';
import { ClientNetwork } from './client_network';
import { ClientSync } from './client_sync';
import { DeviceAuth } from './device_auth';
import { gameServer } from './game_server';
import { LoginDefine } from './login_define';
import { sNetworkProtocol } from './network_protocol';

/** Gets an `eAccountError`; `systemErr` too when no answer has come. */
type Result = (error: number) => void;

/** Speaks to the account side of the game server. */
export class ClientLogin extends GModule {
  private clientModel!: GClientModel;

  override init(clientModel: GClientModel): void {
    this.clientModel = clientModel;
  }

  /** Connects, and logs the account in. Also answers how many players the account has. */
  requestLogin(
    channel: string,
    loginToken: string,
    gameToken: string | undefined,
    callback: (error: number, playerCount: number) => void,
  ): void {
    const fail = () => callback(eAccountError.systemErr, 0);
    const address = gameServer();
    if (!address) {
      fail();
      return;
    }
    const { serverID } = sClientConfig.config;
    const account = { serverID, channel, loginToken, gameToken, version: LoginDefine.version };
    const login = (connected: boolean) => {
      if (!connected) {
        fail();
        return;
      }
      const answered = (answer: Message) => {
        if (answer.err === eAccountError.ok) this.storeAccount(answer);
        else this.network.closeSession('loginFailed', false);
        if (answer.err === eAccountError.login_authFailed) this.deviceAuth.reset();
        callback(answer.err, answer.playerCount);
      };
      this.network.request('AccountLogin.RequestLogin', account, (_, __, answer) => answered(answer), fail);
    };
    sNetworkProtocol.load().then(() => this.network.connect(address, login), fail);
  }

  requestCreatePlayer(name: string, headUrl: string, recommenderID: number, callback: Result): void {
    this.ask('AccountLogin.RequestCreatePlayer', { name, headUrl, recommenderID, sex: 0 }, ({ err }) =>
      callback(err),
    );
  }

  /** Joins with the account's player and fetches what the server holds of him. */
  requestPlayerJoin(callback: Result): void {
    this.ask('AccountLogin.RequestPlayerJoin', {}, ({ err }) => {
      if (err !== eAccountError.ok) {
        callback(err);
        return;
      }
      this.clientModel.getModule(ClientSync).reqeustSyncOnJoin((code) => {
        if (code === 0) this.clientModel.enterGame();
        callback(code);
      });
    });
  }

  /** Hands the account that is logged in over to another one of the platform. */
  requestBind(channel: string, loginToken: string, callback: Result): void {
    const { serverID } = sClientConfig.config;
    this.ask('AccountLogin.RequestBind', { channel, loginToken, serverID }, (answer) => {
      if (answer.err === eAccountError.ok) {
        sGDevice.resetLocalUuid();
        this.storeAccount(answer);
      }
      callback(answer.err);
    });
  }

  /** A request that gets no answer ends like a refused one. */
  private ask(command: string, fields: Message, answered: (answer: Message) => void): void {
    this.network.request(
      command,
      fields,
      (_command, _rid, answer) => answered(answer),
      () => answered({ err: eAccountError.systemErr }),
    );
  }

  private storeAccount(answer: Message): void {
    this.deviceAuth.setGameAccount(
      answer.gameToken,
      answer.gameAccountID,
      answer.channelAccountName,
      answer.channelAccountNickname,
      answer.channelAccountHeadURL,
    );
  }

  private get network(): ClientNetwork {
    return this.clientModel.getModule(ClientNetwork);
  }

  private get deviceAuth(): DeviceAuth {
    return sGGame.deviceModel.getModule(DeviceAuth);
  }
}
