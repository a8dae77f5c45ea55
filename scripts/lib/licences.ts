import { appendFileSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';

const fileName = 'licences.txt';

/** What the build holds besides the code of packages, and where the text of its licence stands. */
const others = {
  'Fluent Emoji, the icons (MIT)': 'art/icons_licence.txt',
  'Chiron GoRound TC, the typeface (OFL-1.1)':
    'node_modules/@expo-google-fonts/chiron-goround-tc/LICENSE_FONT',
  'The game itself (MIT)': 'LICENSE',
};

/** Writes the notices that must go with every copy of the game. */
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
