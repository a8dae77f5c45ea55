// `npm run walk`: a program taps through the whole game, and lists errors and the screens that it never reached; see
// balance/walk/.
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, run, tool } from './lib/steps.mjs';

await ensurePackages();
await makeArt();
process.exitCode = (await run(tool('vitest'), ['run', '--config', 'vitest.walk.config.ts'])) ? 0 : 1;
