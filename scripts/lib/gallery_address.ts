import type { Plugin } from 'vite';

/** "/gallery" without its last slash would open the game. */
export function galleryAddress(): Plugin {
  return {
    name: 'gallery-address',
    configureServer({ middlewares }) {
      middlewares.use((request, response, next) => {
        const [path, query] = (request.url ?? '').split('?');
        if (path !== '/gallery') return next();
        response.writeHead(302, { location: `/gallery/${query ? `?${query}` : ''}` }).end();
      });
    },
  };
}
