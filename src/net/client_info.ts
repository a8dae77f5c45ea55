import { GModule } from '../framework/g_module';

/** The server's record of this player. There is none before a player has joined. */
export class ClientInfo extends GModule {}
