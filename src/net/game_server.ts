import { sClientConfig } from '../platform/client_config';

/** The address of the game server; nothing where this game plays without one. */
export function gameServer(): string {
  const { onlineGame, devMode, serverURL, serverURLDev } = sClientConfig.config;
  if (!onlineGame) return '';
  return (devMode && serverURLDev) || serverURL;
}
