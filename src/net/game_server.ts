import { sClientConfig } from '../platform/client_config';

/** The address of the game server. "" if the game has none. */
export function gameServer(): string {
  const { onlineGame, devMode, serverURL, serverURLDev } = sClientConfig.config;
  if (!onlineGame) return '';
  return (devMode && serverURLDev) || serverURL;
}
