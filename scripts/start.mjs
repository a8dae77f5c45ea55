// `npm start`: installs, builds and serves the game, on port 8080 or `PORT`.
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, runOrExit, say, tool } from './lib/steps.mjs';

await ensurePackages();
await makeArt();
await runOrExit('Building the game', tool('vite'), ['build', '--logLevel', 'warn']);

const { preview } = await import('vite');
const server = await preview({ preview: { port: Number(process.env.PORT) || 8080, host: true } });
say('The game is ready. Open one of these addresses. Press Ctrl+C to stop.');
server.printUrls();
