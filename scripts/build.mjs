// `npm run build`: installs missing packages, draws the art and builds the game in dist/.
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, runOrExit, tool } from './lib/steps.mjs';

await ensurePackages();
await makeArt();
await runOrExit('Building the game', tool('vite'), ['build', '--logLevel', 'warn']);
