/*
 * Opens the gallery in the browser and shows the page that the address names, or the battle if it
 * names none. The art is registered before the page is built, because a page may read the bundle
 * while it is made. The scene starts after that, and `pictureReady` follows once the picture has
 * settled.
 */
import type { ArtIndex } from '../art/art_index';
import { artIndex } from '../src/bundles/art';
import { assets } from '../src/engine/assets';
import { startInBrowser } from '../src/engine/browser/start';
import { node } from '../src/engine/build';
import { director } from '../src/engine/director';
import type { Page } from './page';

declare global {
  /** True when the page is ready for a screenshot. */
  var pictureReady: boolean;
}

/**
 * Holds functions that import a page when called, so only the chosen page and its own imports run.
 */
const pages = import.meta.glob<Page>('./pages/*.ts', { import: 'default' });
const indexes = import.meta.glob<ArtIndex>('../.cache/art/*.json', { eager: true, import: 'default' });
const query = new URLSearchParams(location.search);
const name = query.get('page') ?? 'battle';

if (!query.has('page')) listPages();

const picture = await startInBrowser(document.getElementById('game')!);
openArt();
const face = Object.values(indexes)
  .map((index) => index.fonts['display'])
  .find((url) => url);
if (face) await picture.loadFont('display', face);

const make = pages[`./pages/${name}.ts`];
/**
 * The inner await loads the module, and the outer one waits for a page that is built
 * asynchronously.
 */
const content = make ? await (await make())(query) : null;
if (!make) console.error(`There is no page "${name}" in gallery/pages/`);
director.runScene(() => node(name, {}, content));
await picture.settled();
globalThis.pictureReady = true;

function listPages(): void {
  const list = document.getElementById('pages')!;
  for (const path of Object.keys(pages)) {
    const link = document.createElement('a');
    const title = path.slice('./pages/'.length, -'.ts'.length);
    link.href = `gallery/?page=${title}`;
    link.textContent = title;
    list.append(link);
  }
}

/** Registers the pictures without the game's code, so that a page works even if other parts of the game are broken. */
function openArt(): void {
  for (const [path, index] of Object.entries(indexes)) {
    // The path '../.cache/art/game.json' gives the bundle name 'game'.
    assets.register({ [path.replace(/.*\/|\.json$/g, '')]: artIndex({ [path]: index }) });
  }
}
