// `npm start`: everything from a fresh copy to the running game. PORT chooses where it is served.
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, need, say, tool } from './lib/steps.mjs';

await ensurePackages();
await makeArt();
await need('Building the game', tool('vite'), ['build', '--logLevel', 'warn']);

const { preview } = await import('vite');
const server = await preview({ preview: { port: Number(process.env.PORT) || 8080, host: true } });
say('The game is ready. Open one of these addresses; Ctrl+C ends it.');
server.printUrls();
