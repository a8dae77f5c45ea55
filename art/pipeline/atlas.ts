/*
 * Turns rendered pictures into WebP textures and notes in the art index where each picture lies. A
 * picture either gets a texture of its own, without a border, or is packed with its group, where
 * equal renderings share one place. Files are named by a hash of what goes into them, so unchanged
 * textures are not drawn again. A texture's number is its position in `index.textures`, so it has
 * to be added before the entries that refer to it.
 */
import type { ArtIndex } from '../art_index';
import type { Picture } from '../kit';
import { dropAsTooLarge, publicFile, publicSize, wasTooLarge } from './folders';
import type { Rendered } from './render';
import { type Page, pack } from './skyline';
import { runJob } from './workers';

/** Larger atlases are split, because players load them over a phone network. */
const maxBytes = 500_000;
const maxSide = 2048;
/**
 * Pixels around each picture that repeat its edge. Without them, a picture that is drawn smaller would take in colours
 * of its neighbours.
 */
const margin = 4;

export interface Item {
  path: string;
  picture: Picture;
  rendered: Rendered;
}

/**
 * Different groups can end up with the same name, as a/b and a-b do, but the hash in the file name
 * still tells them apart.
 */
const nameOf = (group: string) => group.replaceAll(/[^a-z0-9]+/gi, '-');

/**
 * `x` and `y` are the corner of the picture itself, inside any margin. `frame` has the rendered
 * size, `size` the picture's own.
 */
const entry = ({ picture, rendered }: Item, texture: number, x: number, y: number) => ({
  texture,
  frame: [x, y, rendered.width, rendered.height] as [number, number, number, number],
  offset: [rendered.left, rendered.top] as [number, number],
  size: [picture.width, picture.height] as [number, number],
  scale: picture.scale ?? 2,
  ...(picture.nine && { nine: picture.nine }),
});

export async function addAlone(index: ArtIndex, item: Item): Promise<void> {
  const { rendered, picture, path } = item;
  const { width, height } = rendered;
  const quality = picture.quality ?? 80;
  const name = nameOf(path.split('/').slice(-2).join('-'));
  const file = await publicFile(name, `${rendered.key} ${quality}`, 'webp', () =>
    draw({ width, height, places: [{ x: 0, y: 0, item }] }, quality, 0),
  );
  // A single picture can't be split, so the build stops here.
  if (publicSize(file) > maxBytes)
    throw new Error(`${path} has more than ${maxBytes} bytes: lower its scale or quality`);
  index.textures.push({ file, width, height });
  index.pictures[path] = entry(item, index.textures.length - 1, 0, 0);
}

/** Packs a group into atlases. An atlas larger than `maxBytes` is split in two. */
export async function addAtlas(index: ArtIndex, group: string, items: Item[]): Promise<void> {
  // Items with the same key collapse into the last of them, and only that one's quality counts
  // below.
  const unique = new Map(items.map((item) => [item.rendered.key, item]));
  const pages = pack(
    [...unique.values()],
    ({ rendered }) => ({ width: rendered.width + 2 * margin, height: rendered.height + 2 * margin }),
    maxSide,
  );
  for (const [number, page] of pages.entries()) {
    const { places } = page;
    const quality = Math.max(...places.map(({ item }) => item.picture.quality ?? 86));
    const source = JSON.stringify([
      quality,
      margin,
      places.map(({ x, y, item }) => [x, y, item.rendered.key]),
    ]);
    const name = `${nameOf(group)}${number || ''}`;
    const file = wasTooLarge(source)
      ? undefined
      : await publicFile(name, source, 'webp', () => draw(page, quality, margin));
    // A page with a single picture is kept even above the limit, which ends the recursion.
    if (!file || (publicSize(file) > maxBytes && places.length > 1)) {
      if (file) dropAsTooLarge(file, source);
      const keys = new Set(places.map((place) => place.item.rendered.key));
      // Taken from `items` and not from `places`, so that paths sharing a rendering are not lost.
      // Seven members become four and three.
      const members = items.filter((item) => keys.has(item.rendered.key));
      const half = Math.ceil(members.length / 2);
      await addAtlas(index, `${group}${number || ''}a`, members.slice(0, half));
      await addAtlas(index, `${group}${number || ''}b`, members.slice(half));
      continue;
    }
    index.textures.push({ file, width: page.width, height: page.height });
    const texture = index.textures.length - 1;
    const spots = new Map(places.map((place) => [place.item.rendered.key, place]));
    for (const item of items) {
      const spot = spots.get(item.rendered.key);
      // The packed place includes the border, so the picture starts `margin` further in.
      if (spot) index.pictures[item.path] = entry(item, texture, spot.x + margin, spot.y + margin);
    }
  }
}

const draw = ({ width, height, places }: Page<Item>, quality: number, edge: number): Promise<Uint8Array> =>
  runJob('drawPage', {
    width,
    height,
    quality,
    edge,
    places: places.map(({ x, y, item }) => ({ x, y, file: item.rendered.file })),
  });
