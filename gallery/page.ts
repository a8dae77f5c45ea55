import type { Node } from '../src/engine/node';

/**
 * A page of the gallery: a file in gallery/pages/ that default-exports a function making what is to be seen.
 * It stands in the middle of the screen, measured from there. `query` holds what the address says after "&".
 */
export type Page = (query: URLSearchParams) => Node | Promise<Node>;
