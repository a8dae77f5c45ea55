import type { Plugin } from 'vite';

/** Lets browsers cache files with a hash in their names for a year. If the content changes, so does the name. */
export function keepHashedFiles(): Plugin {
  return {
    name: 'keep-hashed-files',
    configurePreviewServer({ middlewares }) {
      middlewares.use((request, response, next) => {
        if (/^\/(art|assets)\//.test(request.url ?? '')) {
          response.setHeader('Cache-Control', 'public, max-age=31536000, immutable');
        }
        next();
      });
    },
  };
}
