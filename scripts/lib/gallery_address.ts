import type { Plugin } from 'vite';

/** Redirects "/gallery" to "/gallery/", because it would open the game without the last slash. */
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
