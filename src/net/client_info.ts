import { ClientTemplate } from './client_template';

/** The server's record of this player. */
export class ClientInfo extends ClientTemplate {
  protected override readonly table = 'playerInfo';
}
