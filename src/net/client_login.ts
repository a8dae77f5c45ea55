/*
 * Turns each account operation into requests over `ClientNetwork` and reports its outcome as one
 * number. `requestLogin` comes first, because it opens the connection that player creation,
 * joining and binding then use. A successful join continues with `ClientSync` and only then enters
 * the game. The account data in a successful login or bind answer goes to `DeviceAuth`, which
 * belongs to the device model and not to the client model.
 */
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

/** Gets an `eAccountError`. It is `systemErr` if the server didn't answer. */
type Result = (error: number) => void;

/** Sends the game server's account requests. */
export class ClientLogin extends GModule {
  private clientModel!: GClientModel;

  override init(clientModel: GClientModel): void {
    this.clientModel = clientModel;
  }

  /** Connects and logs the account in. The callback also gets the number of the account's players. */
  requestLogin(
    channel: string,
    loginToken: string,
    gameToken: string | undefined,
    callback: (error: number, playerCount: number) => void,
  ): void {
    // Shared by four outcomes: no server address, a protocol that didn't load, a failed connection
    // and an unanswered request. The caller sees `systemErr` and 0 players in each.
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
        // The account is stored before the callback runs, so the callback can already read the new
        // token. Any other result ends the session that was opened for this login.
        if (answer.err === eAccountError.ok) this.storeAccount(answer);
        else this.network.closeSession('loginFailed', false);
        // Only rejected credentials delete the stored account. After `login_versionIsNotMatch`
        // (4), for example, it stays for the next attempt.
        if (answer.err === eAccountError.login_authFailed) this.deviceAuth.reset();
        callback(answer.err, answer.playerCount);
      };
      this.network.request('AccountLogin.RequestLogin', account, (_, __, answer) => answered(answer), fail);
    };
    // The protocol has to be loaded before the connection is made. `fail` handles only a failed
    // load here; a failed connection reaches `login` as false.
    sNetworkProtocol.load().then(() => this.network.connect(address, login), fail);
  }

  requestCreatePlayer(name: string, headUrl: string, recommenderID: number, callback: Result): void {
    this.ask('AccountLogin.RequestCreatePlayer', { name, headUrl, recommenderID, sex: 0 }, ({ err }) =>
      callback(err),
    );
  }

  /** Joins with the account's player and loads his data from the server. */
  requestPlayerJoin(callback: Result): void {
    this.ask('AccountLogin.RequestPlayerJoin', {}, ({ err }) => {
      if (err !== eAccountError.ok) {
        callback(err);
        return;
      }
      // Data is requested only after the server has accepted the join. The callback then gets the
      // codes of `ClientSync`: 0, 1 without data, or -1 without an answer.
      this.clientModel.getModule(ClientSync).reqeustSyncOnJoin((code) => {
        // The game is entered before the callback runs, so the callback finds it entered.
        if (code === 0) this.clientModel.enterGame();
        callback(code);
      });
    });
  }

  /** Binds the current account to another account of the platform. */
  requestBind(channel: string, loginToken: string, callback: Result): void {
    const { serverID } = sClientConfig.config;
    this.ask('AccountLogin.RequestBind', { channel, loginToken, serverID }, (answer) => {
      if (answer.err === eAccountError.ok) {
        // Done only after an accepted bind. A refused one leaves both the local uuid and the
        // stored account unchanged.
        sGDevice.resetLocalUuid();
        this.storeAccount(answer);
      }
      callback(answer.err);
    });
  }

  /** Sends a request. If it fails, `answered` gets `systemErr`. */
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
