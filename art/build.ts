/** `npm run art`: makes the pictures, sounds and fonts that have changed, and an index for each bundle. */
import { existsSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { acquireLock } from '../scripts/lib/lock.mjs';
import { packLibrary } from '../src/engine/figure/figure_library';
import type { ArtIndex } from './art_index';
import type { Bundle, Picture } from './kit';
import { addAlone, addAtlas, type Item } from './pipeline/atlas';
import { drawFilesWithFixedNames } from './pipeline/fixed_names';
import { cacheFolder, publicFolder, publicSize, writeAtomically } from './pipeline/folders';
import { displayFont } from './pipeline/font';
import { render } from './pipeline/render';
import { addSounds } from './pipeline/sounds';
import { loadFigures, loadSubjects } from './pipeline/subjects';
import { jobsLeft } from './pipeline/workers';

const start = Date.now();
const emptyIndex = (): ArtIndex => ({
  textures: [],
  pictures: {},
  sounds: {},
  figures: { curves: [], figures: {} },
  fonts: {},
});
const bundles: Record<Bundle, ArtIndex> = {
  resources: emptyIndex(),
  login: emptyIndex(),
  game: emptyIndex(),
};

// Two builds at once would draw everything twice.
await acquireLock('drawing');
const progressTimer = setInterval(() => console.log(`  ${jobsLeft()} jobs are waiting`), 10_000);
// Music takes longest, so it starts first.
const soundsAndFonts = Promise.all([addSounds(bundles), displayFont(), drawFilesWithFixedNames()]);
const packed = (await loadSubjects()).map(async ({ name, bundle, pictures }) => {
  const groups = new Map<string, Promise<Item>[]>();
  const parts: Promise<ArtIndex>[] = [];
  for (const [path, picture] of Object.entries(pictures)) {
    const item = draw(path, picture);
    const group = picture.group ?? '';
    if (picture.alone) parts.push(indexOf(async (part) => addAlone(part, await item)));
    else groups.set(group, [...(groups.get(group) ?? []), item]);
  }
  for (const [group, members] of groups) {
    const title = [name, group].filter(Boolean).join('-');
    parts.push(indexOf(async (part) => addAtlas(part, title, await Promise.all(members))));
  }
  return { bundle, parts: await Promise.all(parts) };
});
// Merged in a fixed order, so that the indexes don't depend on which job ends first.
for (const { bundle, parts } of await Promise.all(packed))
  for (const part of parts) merge(bundles[bundle], part);

async function draw(path: string, picture: Picture): Promise<Item> {
  try {
    return { path, picture, rendered: await render(picture) };
  } catch (error) {
    throw new Error(`${path}: ${(error as Error).message}`);
  }
}

async function indexOf(fill: (index: ArtIndex) => Promise<void>): Promise<ArtIndex> {
  const index = emptyIndex();
  await fill(index);
  return index;
}

function merge(index: ArtIndex, part: ArtIndex): void {
  const first = index.textures.length;
  index.textures.push(...part.textures);
  for (const [path, entry] of Object.entries(part.pictures))
    index.pictures[path] = { ...entry, texture: entry.texture + first };
}

for (const { bundle, figures } of await loadFigures()) bundles[bundle].figures = packLibrary(figures);
bundles.resources.fonts['display'] = (await soundsAndFonts)[1];

clearInterval(progressTimer);

for (const [name, index] of Object.entries(bundles)) {
  const file = join(cacheFolder, `${name}.json`);
  const text = JSON.stringify(index);
  // Writing an index reloads the pages that are open in `npm run dev`.
  if (!existsSync(file) || readFileSync(file, 'utf8') !== text) writeAtomically(file, text);
  const files = [
    ...index.textures.map((texture) => texture.file),
    ...Object.values(index.sounds).flatMap(({ pieces }) => pieces.map(({ file }) => file)),
    ...Object.values(index.fonts),
  ];
  const bytes = [...new Set(files)].reduce((sum, file) => sum + publicSize(file), 0);
  console.log(
    `${name}: ${Object.keys(index.pictures).length} pictures, ${Object.keys(index.sounds).length} sounds, ${Math.round(bytes / 1024)} kB in ${files.length} files`,
  );
}

// Old files stay for an hour, because an open page may still load them. The build copies only files in the indexes.
const anHourAgo = Date.now() - 3_600_000;
for (const name of readdirSync(publicFolder)) {
  const path = join(publicFolder, name);
  if (statSync(path).mtimeMs < anHourAgo) rmSync(path);
}
console.log(`Art is ready after ${((Date.now() - start) / 1000).toFixed(1)} s`);
