// `npm run dev`: the game from its sources, renewed as they change; the gallery stands at /gallery/. With `-- --server`
// a small game server runs beside it, and the game speaks to it.
import { createServer as listen } from 'node:net';
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, say } from './lib/steps.mjs';

await ensurePackages();
await makeArt();

const { createServer } = await import('vite');
const options = { port: Number(process.env.PORT) || 5173, host: true };
const gameServerPort = process.argv.includes('--server') && (await freePort());
if (gameServerPort) {
  // Through the page's own address phones reach it too.
  process.env.VITE_GAME_SERVER = '/game-server';
  options.proxy = { '/game-server': { target: `ws://127.0.0.1:${gameServerPort}`, ws: true } };
}
const server = await createServer({ server: options });
if (gameServerPort) {
  const { GameServer } = await server.ssrLoadModule('/tests/support/game_server.ts');
  await GameServer.start(gameServerPort);
}
await server.listen();
say('The game follows its sources; the gallery stands at /gallery/. Ctrl+C ends it.');
server.printUrls();

/** A port that nobody listens at. */
function freePort() {
  return new Promise((done, fail) => {
    const probe = listen().on('error', fail);
    probe.listen(0, '127.0.0.1', () => {
      const { port } = probe.address();
      probe.close(() => done(port));
    });
  });
}
