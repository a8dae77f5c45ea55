import type { Node } from '../src/engine/node';

/**
 * A page of the gallery. Each file in gallery/pages/ exports one as its default. It returns the node to show, centred on
 * the screen. `query` holds the parameters of the address.
 */
export type Page = (query: URLSearchParams) => Node | Promise<Node>;
