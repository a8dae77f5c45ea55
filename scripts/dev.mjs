// `npm run dev`: the game from its sources, renewed as they change; the gallery stands at /gallery/.
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, say } from './lib/steps.mjs';

await ensurePackages();
await makeArt();

const { createServer } = await import('vite');
const server = await createServer({ server: { port: Number(process.env.PORT) || 5173, host: true } });
await server.listen();
say('The game follows its sources; the gallery stands at /gallery/. Ctrl+C ends it.');
server.printUrls();
