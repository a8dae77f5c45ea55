// `npm run campaign`: programs play the whole campaign, and can shape its stages; see balance/.
import { buildForNode } from './lib/node_program.mjs';
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, run } from './lib/steps.mjs';

await ensurePackages();
// A blow lands when the soldier's figure says so.
await makeArt();
const program = await buildForNode('balance/main.ts');
process.exitCode = (await run(process.execPath, [program, ...process.argv.slice(2)])) ? 0 : 1;
