import { copyFileSync, cpSync, mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { HtmlTagDescriptor, Plugin } from 'vite';
import type { ArtIndex } from '../../art/art_index.ts';

const cache = '.cache/art';

/**
 * Copies the files that the art's indexes name into the build (the workshop's folder holds older versions too), and
 * lets the page fetch those of the first screen while its code is still on the way.
 */
export function artFiles(): Plugin {
  let target = '';
  return {
    name: 'art-files',
    apply: 'build',
    configResolved(config) {
      target = config.build.outDir;
    },
    transformIndexHtml: () => filesOf('resources.json').map(preload),
    writeBundle() {
      mkdirSync(join(target, 'art'), { recursive: true });
      for (const index of readdirSync(cache).filter((name) => name.endsWith('.json'))) {
        for (const file of filesOf(index)) copyFileSync(join(cache, 'public', file), join(target, file));
      }
      // What others than the game ask for, under fixed names.
      cpSync(join(cache, 'public/account'), join(target, 'account'), { recursive: true });
    },
  };
}

function filesOf(name: string): string[] {
  const index: ArtIndex = JSON.parse(readFileSync(join(cache, name), 'utf8'));
  const files = [...index.textures, ...Object.values(index.sounds)].map(({ file }) => file);
  return [...files, ...Object.values(index.fonts)];
}

const preload = (file: string): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: {
    rel: 'preload',
    as: file.endsWith('.woff2') ? 'font' : 'fetch',
    href: `./${file}`,
    crossorigin: true,
  },
  injectTo: 'head',
});
