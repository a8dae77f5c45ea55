import { copyFileSync, cpSync, mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { HtmlTagDescriptor, Plugin } from 'vite';
import type { ArtIndex } from '../../art/art_index.ts';

const cache = '.cache/art';

/**
 * Copies the files of the art's indexes into the build. Other files in the cache are old versions. Also makes the page load
 * the first picture at the same time as its code.
 */
export function artFiles(): Plugin {
  let target = '';
  return {
    name: 'art-files',
    apply: 'build',
    configResolved(config) {
      target = config.build.outDir;
    },
    transformIndexHtml: () => [preload(sheetOf('images/channel/vorlane'))],
    writeBundle() {
      mkdirSync(join(target, 'art'), { recursive: true });
      for (const index of readdirSync(cache).filter((name) => name.endsWith('.json'))) {
        for (const file of filesOf(index)) copyFileSync(join(cache, 'public', file), join(target, file));
      }
      // Files without a hash in their names, for game servers, phones and the page around the game.
      for (const folder of ['account', 'icon', 'page'])
        cpSync(join(cache, 'public', folder), join(target, folder), { recursive: true });
    },
  };
}

const readIndex = (name: string): ArtIndex => JSON.parse(readFileSync(join(cache, name), 'utf8'));

function sheetOf(picture: string): string {
  const { pictures, textures } = readIndex('resources.json');
  return textures[pictures[picture].texture].file;
}

function filesOf(name: string): string[] {
  const index = readIndex(name);
  const sounds = Object.values(index.sounds).flatMap(({ pieces }) => pieces);
  const files = [...index.textures, ...sounds].map(({ file }) => file);
  return [...files, ...Object.values(index.fonts)];
}

const preload = (file: string): HtmlTagDescriptor => ({
  tag: 'link',
  attrs: { rel: 'preload', as: 'fetch', href: `./${file}`, crossorigin: true },
  injectTo: 'head',
});
