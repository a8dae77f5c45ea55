// `npm run dev`: the game from its sources, renewed as they change; the gallery stands at /gallery/. With `-- --server`
// a small game server runs beside it, and the game speaks to it.
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, say } from './lib/steps.mjs';

await ensurePackages();
await makeArt();

const { createServer } = await import('vite');
const gameServerPort = 6900;
const withServer = process.argv.includes('--server');
if (withServer) process.env.VITE_GAME_SERVER = `ws://127.0.0.1:${gameServerPort}`;
const server = await createServer({ server: { port: Number(process.env.PORT) || 5173, host: true } });
if (withServer) {
  const { GameServer } = await server.ssrLoadModule('/tests/support/game_server.ts');
  await GameServer.start(gameServerPort);
}
await server.listen();
say('The game follows its sources; the gallery stands at /gallery/. Ctrl+C ends it.');
server.printUrls();
