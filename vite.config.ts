import { defineConfig } from 'vite';

export default defineConfig({
  base: './',
  publicDir: '.cache/art/public',
  build: {
    target: 'es2022',
    assetsInlineLimit: 0,
  },
  optimizeDeps: { entries: ['index.html', 'gallery/index.html'] },
});
