// `npm start`: installs, builds and serves the game, on port 8080 or `PORT`.
import './build.mjs';
import { say } from './lib/steps.mjs';

const { preview } = await import('vite');
const port = Number(process.env.PORT) || 8080;
// Visitors may use any name of this computer, because only the built game is served.
const server = await preview({ preview: { port, host: true, allowedHosts: true } });
say('The game is ready. Open one of these addresses. Press Ctrl+C to stop.');
server.printUrls();
