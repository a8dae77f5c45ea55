// `npm run campaign`: programs play the whole campaign, and can shape its stages; see balance/.
import { spawnSync } from 'node:child_process';
import { build } from 'vite';
import { ensurePackages } from './lib/packages.mjs';
import { makeArt, root } from './lib/steps.mjs';

await ensurePackages();
// A blow lands when the soldier's figure says so.
await makeArt();
const outDir = `${root}.cache/balance`;
await build({
  root,
  configFile: false,
  logLevel: 'error',
  publicDir: false,
  build: {
    ssr: 'balance/main.ts',
    outDir,
    emptyOutDir: true,
    target: 'node20',
    // Nobody here speaks to a game server.
    rolldownOptions: { external: ['virtual:proto-messages'] },
  },
});
const { status } = spawnSync(process.execPath, [`${outDir}/main.js`, ...process.argv.slice(2)], {
  cwd: root,
  stdio: 'inherit',
});
process.exitCode = status ?? 1;
