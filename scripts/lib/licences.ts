import { appendFileSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';

const fileName = 'licences.txt';

/** Parts of the build that aren't packages, and the files with their licences. */
const others = {
  'Fluent Emoji, the icons (MIT)': 'art/icons_licence.txt',
  'Chiron GoRound TC, the typeface (OFL-1.1)':
    'node_modules/@expo-google-fonts/chiron-goround-tc/LICENSE_FONT',
  'The game itself (MIT)': 'LICENSE',
};

/** Writes all licences into a file of the build, because every copy of the game must include them. */
export function licences(): Plugin {
  return {
    name: 'licences',
    apply: 'build',
    config: () => ({ build: { license: { fileName } } }),
    writeBundle({ dir }) {
      for (const [title, file] of Object.entries(others))
        appendFileSync(join(dir!, fileName), `\n## ${title}\n\n${readFileSync(file, 'utf8').trim()}\n`);
    },
  };
}
