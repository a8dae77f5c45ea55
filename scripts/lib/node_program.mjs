import { build } from 'vite';
import { root } from './steps.mjs';

/** Builds a program from the game's sources that runs in Node; answers its path. */
export async function buildForNode(entry) {
  const name = entry.replace(/^.*\/|\.ts$/g, '');
  const outDir = `${root}.cache/node/${name}`;
  await build({
    root,
    configFile: false,
    logLevel: 'warn',
    build: {
      ssr: entry,
      outDir,
      emptyOutDir: true,
      minify: false,
      target: 'esnext',
      // Programs speak to no game server.
      rolldownOptions: { external: ['virtual:proto-messages'] },
    },
  });
  return `${outDir}/${name}.js`;
}
