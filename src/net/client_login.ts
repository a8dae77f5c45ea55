import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sClientConfig } from '../platform/client_config';
import { eAccountError } from './account_error';
import { ClientNetwork } from './client_network';

/** Speaks to the account side of the game server. Without a server every request ends like a lost connection. */
export class ClientLogin extends GModule {
  /** Answers an `eAccountError` and how many players the account has. */
  requestLogin(
    _channel: string,
    _loginToken: string,
    _gameToken: string | undefined,
    callback: (error: number, playerCount: number) => void,
  ): void {
    const { devMode, serverURL, serverURLDev } = sClientConfig.config;
    const address = devMode && serverURLDev ? serverURLDev : serverURL;
    sGGame.clientModel.getModule(ClientNetwork).connect(address, () => callback(eAccountError.systemErr, 0));
  }

  requestCreatePlayer(
    _name: string,
    _headUrl: string,
    _recommenderID: number,
    callback: (error: number) => void,
  ): void {
    callback(eAccountError.systemErr);
  }

  requestPlayerJoin(callback: (error: number) => void): void {
    callback(eAccountError.systemErr);
  }
}
