import { node, use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { GApp } from '../../../framework/g_app';

/** The first scene. Starts the application, and opens the launch scene when the texts are loaded. */
export default function boot(): Node {
  const devMode = import.meta.env.VITE_DEV_MODE === 'true';
  const skipGuide = import.meta.env.VITE_SKIP_GUIDE === 'true';
  const server = import.meta.env.VITE_GAME_SERVER;
  // Creates a full address, because some browsers don't accept a relative one for a WebSocket.
  const serverURL = server && new URL(server, location.href).href.replace(/^http/, 'ws');
  const network = serverURL ? { network: true, onlineGame: true, serverURL, serverURLDev: serverURL } : {};
  return node(
    'Canvas',
    {},
    use(GApp, { devMode, skipGuide, ...network, frameRate: 60, nextScene: 'scenes/launch' }),
  );
}
