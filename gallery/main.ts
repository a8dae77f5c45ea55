import { addArt } from '../src/art_frames';
import { loadFont } from '../src/engine/browser/fonts';
import { startInBrowser } from '../src/engine/browser/start';
import { node } from '../src/engine/build';
import { director } from '../src/engine/director';
import type { Page } from './page';

declare global {
  /** Screenshots are taken once this is true. */
  var pictureReady: boolean;
}

const pages = import.meta.glob<Page>('./pages/*.ts', { import: 'default' });
const indexes = import.meta.glob<any>('../.cache/art/*.json', { import: 'default' });
const query = new URLSearchParams(location.search);
const name = query.get('page');

if (!name) listPages();

const picture = await startInBrowser(document.getElementById('game')!);
const fonts: Promise<void>[] = [];
for (const load of Object.values(indexes)) {
  const index = await load();
  if (!index.pictures) continue;
  addArt(index);
  for (const family in index.fonts) fonts.push(loadFont(family, index.fonts[family]));
}
await Promise.all(fonts);

const make = pages[`./pages/${name ?? 'contents'}.ts`];
const content = make ? await (await make())(query) : null;
if (!make && name) console.error(`There is no page "${name}": see gallery/pages/`);
director.runScene(() => node(name ?? 'gallery', {}, content));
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
