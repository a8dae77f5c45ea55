// `npm run dev`: serves the game from its sources, and reloads it when they change. The gallery is at /gallery/. With
// `-- --server`, the game uses a small game server, which runs in the same process.
import { createServer as listen } from 'node:net';
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, say } from './lib/steps.mjs';

await ensurePackages();
await makeArt();

const { createServer } = await import('vite');
const options = {
  port: Number(process.env.PORT) || 5173,
  host: true,
  watch: {
    // These folders hold thousands of files that no page needs, and the system may limit the number of watched files.
    ignored: ['**/.cache/{bench,vitest}/**', '**/.cache/art/{emoji,pictures}/**'],
  },
};
const gameServerPort = process.argv.includes('--server') && (await freePort());
if (gameServerPort) {
  // Uses the address of the page, so that phones can reach the game server too.
  process.env.VITE_GAME_SERVER = '/game-server';
  options.proxy = { '/game-server': { target: `ws://127.0.0.1:${gameServerPort}`, ws: true } };
}
const server = await createServer({ server: options });
if (gameServerPort) {
  const { GameServer } = await server.ssrLoadModule('/tests/support/game_server.ts');
  await GameServer.start(gameServerPort);
}
await server.listen();
say(
  'The game is running, and reloads when its sources change. The gallery is at /gallery/. Press Ctrl+C to stop.',
);
server.printUrls();

/** Finds a free port. */
function freePort() {
  return new Promise((done, fail) => {
    const probe = listen().on('error', fail);
    probe.listen(0, '127.0.0.1', () => {
      const { port } = probe.address();
      probe.close(() => done(port));
    });
  });
}
