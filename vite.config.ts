import { defineConfig } from 'vite';
import { artFiles } from './scripts/lib/art_files.ts';
import { galleryAddress } from './scripts/lib/gallery_address.ts';
import { keepHashedFiles } from './scripts/lib/keep_hashed_files.ts';
import { licences } from './scripts/lib/licences.ts';
import { protoMessages } from './scripts/lib/proto_messages.ts';
import { splitArtIndex } from './scripts/lib/split_art_index.ts';

export default defineConfig({
  base: './',
  publicDir: '.cache/art/public',
  plugins: [artFiles(), galleryAddress(), keepHashedFiles(), licences(), splitArtIndex(), protoMessages()],
  build: {
    target: ['chrome110', 'firefox115', 'safari16.0'],
    assetsInlineLimit: 0,
    copyPublicDir: false,
    chunkSizeWarningLimit: 512,
    rolldownOptions: {
      output: {
        // Phones load several medium files faster than a large one. The files import each other, so the modules must run
        // in the order of the sources.
        strictExecutionOrder: true,
        codeSplitting: {
          groups: [
            { name: 'start', tags: ['$initial'], maxSize: 900_000, minSize: 50_000 },
            { name: 'part', entriesAware: true, entriesAwareMergeThreshold: 20_000, maxSize: 400_000 },
          ],
        },
      },
    },
  },
  optimizeDeps: { entries: ['index.html', 'gallery/index.html'], include: ['protobufjs/minimal.js'] },
});
