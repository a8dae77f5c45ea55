import { build } from 'vite';
import { root } from './steps.mjs';

/** Builds a program for Node from the game's sources, and returns its path. */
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
      // Only needed to talk to a game server, which these programs don't do.
      rolldownOptions: { external: ['virtual:proto-messages'] },
    },
  });
  return `${outDir}/${name}.js`;
}
