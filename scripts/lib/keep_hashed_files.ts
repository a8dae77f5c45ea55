import type { Plugin } from 'vite';

/** Lets browsers keep what has a hash in its name: another content would have another name. */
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
