// `npm run campaign`: simulated players play the whole campaign; see balance/.
import { buildForNode } from './lib/node_program.mjs';
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, run } from './lib/steps.mjs';

await ensurePackages();
// The simulation needs the figures, because their animations say when an attack hits.
await makeArt();
const program = await buildForNode('balance/main.ts');
process.exitCode = (await run(program, process.argv.slice(2))) ? 0 : 1;
