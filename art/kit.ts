/**
 * The picture kit. Add a picture by adding a line to a file of art/pictures/:
 *
 *   import { emoji, shadow } from '../kit'
 *   export const bundle = 'game'                       // optional: 'resources' | 'login' | 'game'
 *   export default { 'images/main/ui137': shadow(emoji('gem-stone', { size: 80 })) }
 *
 * Sizes are in design units, y points down. `npm run art` renders and packs what has changed;
 * `npx tsx art/sheet.ts <subject> <out.png>` shows a subject with its names.
 *
 * What `npm run art` writes (git-ignored):
 *   .cache/art/<bundle>.json   one index a bundle, of type `ArtIndex` (art/art_index.ts)
 *   .cache/art/public/art/*    atlases (webp), sounds (mp3), fonts (woff2), named by content; Vite's public folder
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

export type Bundle = 'resources' | 'login' | 'game';

export interface Picture {
  width: number;
  height: number;
  /** SVG elements in a space of width x height. */
  body: string;
  /** Nine-patch borders in design units: left, top, right, bottom. */
  nine?: [number, number, number, number];
  /** Pixels per design unit, 2 by default; big soft pictures do with less. */
  scale?: number;
  /** A file of its own instead of a place in an atlas: for backdrops. */
  alone?: boolean;
  /** Pictures of one subject with different groups go to different atlases. */
  group?: string;
  /** Compression, 1 to 100; 86 by default. */
  quality?: number;
}

export type Pictures = Record<string, Picture>;
export type PictureOptions = Omit<Picture, 'width' | 'height' | 'body'>;

const hash = (text: string) => createHash('sha1').update(text).digest('hex').slice(0, 10);

/** A computed length, as short as a drawing needs it. */
export const n = (value: number): number => Math.round(value * 10) / 10;

/** The same thing several times, each in its own way. */
export const repeat = (count: number, draw: (i: number) => string): string =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

// ---------------------------------------------------------------- paints

const definitions = new Map<string, string>();

/** Puts a paint, filter or clip into the documents that use it, and answers its id. */
export function define(make: (id: string) => string): string {
  const id = `d${hash(make(''))}`;
  definitions.set(id, make(id));
  return id;
}

const stops = (colors: (string | [number, string])[]) =>
  colors
    .map((color, i) => {
      const [offset, paint] = typeof color === 'string' ? [i / Math.max(1, colors.length - 1), color] : color;
      return `<stop offset="${offset}" stop-color="${paint.slice(0, 7)}"${
        paint.length > 7 ? ` stop-opacity="${(Number.parseInt(paint.slice(7, 9), 16) / 255).toFixed(3)}"` : ''
      }/>`;
    })
    .join('');

/** A gradient to use as fill or stroke, top to bottom unless an angle (degrees, clockwise) is given. "#rrggbbaa" works. */
export function linear(colors: (string | [number, string])[], angle = 0): string {
  return `url(#${define(
    (id) =>
      `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"${
        angle ? ` gradientTransform="rotate(${angle} .5 .5)"` : ''
      }>${stops(colors)}</linearGradient>`,
  )})`;
}

/** A round gradient from its centre outwards; centre and radius as fractions of the shape. */
export function radial(colors: (string | [number, string])[], cx = 0.5, cy = 0.5, r = 0.5): string {
  return `url(#${define(
    (id) => `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${stops(colors)}</radialGradient>`,
  )})`;
}

/** A filter to use in `filter="…"`, from SVG filter elements. */
export function filter(elements: string, margin = 0.3): string {
  const size = 1 + margin * 2;
  return `url(#${define(
    (id) =>
      `<filter id="${id}" x="${-margin}" y="${-margin}" width="${size}" height="${size}" color-interpolation-filters="sRGB">${elements}</filter>`,
  )})`;
}

export const blur = (radius: number) => filter(`<feGaussianBlur stdDeviation="${radius}"/>`, 1);

/** A clip to use in `clip-path="…"`. */
export const clip = (shape: string) => `url(#${define((id) => `<clipPath id="${id}">${shape}</clipPath>`)})`;

/** The whole document of a picture, with the paints that it uses. */
export function document(picture: Picture): string {
  const used = new Set<string>();
  const collect = (text: string) => {
    for (const [, id] of text.matchAll(/url\(#(d[0-9a-f]{10})\)/g)) {
      if (id && !used.has(id)) {
        used.add(id);
        collect(definitions.get(id) ?? '');
      }
    }
  };
  collect(picture.body);
  const defs = [...used].map((id) => definitions.get(id)).join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${picture.width}" height="${picture.height}" viewBox="0 0 ${picture.width} ${picture.height}"><defs>${defs}</defs>${picture.body}</svg>`;
}

// ---------------------------------------------------------------- colours

const channels = (color: string) =>
  [1, 3, 5].map((i) => Number.parseInt(color.slice(i, i + 2), 16)) as [number, number, number];

/** A colour between two; `mix(color, '#ffffff', 0.2)` is a fifth lighter. */
export function mix(from: string, to: string, amount: number): string {
  const target = channels(to);
  return `#${channels(from)
    .map((value, i) =>
      Math.round(value + ((target[i] ?? 0) - value) * amount)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
}
export const light = (color: string, amount = 0.25) => mix(color, '#ffffff', amount);
/** Shades lean to a deep violet, which keeps them warm and clean. */
export const dark = (color: string, amount = 0.25) => mix(color, '#2a1440', amount);

export interface AgePalette {
  name: string;
  sky: [string, string];
  ground: string;
  wall: string;
  roof: string;
  trim: string;
  /** The colour of flags and signs. */
  accent: string;
}

const palettes: AgePalette[] = [
  {
    name: 'stone',
    sky: ['#5cc8f5', '#d9f6ff'],
    ground: '#8fce4a',
    wall: '#d9a066',
    roof: '#e8b84a',
    trim: '#8a5a34',
    accent: '#f0603c',
  },
  {
    name: 'ice',
    sky: ['#6fb2f7', '#eaf6ff'],
    ground: '#dff1fb',
    wall: '#b98a62',
    roof: '#8fd3f2',
    trim: '#6b4a3a',
    accent: '#3d8bfd',
  },
  {
    name: 'ancient',
    sky: ['#ffb35c', '#fff0c2'],
    ground: '#ecc878',
    wall: '#f5dca6',
    roof: '#2fa88a',
    trim: '#c0392b',
    accent: '#f2b632',
  },
  {
    name: 'castle',
    sky: ['#62b6f0', '#f3fbe0'],
    ground: '#6fbf4f',
    wall: '#c9cfdc',
    roof: '#d9483b',
    trim: '#7d879c',
    accent: '#3f6fd8',
  },
  {
    name: 'steam',
    sky: ['#f4a27a', '#ffe9cf'],
    ground: '#a9b86a',
    wall: '#c46f4b',
    roof: '#4d6f8f',
    trim: '#d9a441',
    accent: '#2f9e8f',
  },
  {
    name: 'modern',
    sky: ['#45b5ff', '#dff6ff'],
    ground: '#86c96a',
    wall: '#eef2f7',
    roof: '#3fa0e8',
    trim: '#5d6d85',
    accent: '#ff8a2a',
  },
  {
    name: 'polar',
    sky: ['#3a3f9f', '#8fd6f5'],
    ground: '#cfe6fa',
    wall: '#e9f0ff',
    roof: '#6b5cf0',
    trim: '#4a5590',
    accent: '#35e0d0',
  },
  {
    name: 'mars',
    sky: ['#7b3f98', '#ffb27a'],
    ground: '#e0764a',
    wall: '#f7ece4',
    roof: '#ff9a3c',
    trim: '#8a3f52',
    accent: '#48e0a0',
  },
];
/** The colours of the eight ages; `ages[1]` is the first. */
export const ages: AgePalette[] = [palettes[0]!, ...palettes];

// ---------------------------------------------------------------- pictures

/** A picture from SVG elements. */
export const svg = (width: number, height: number, body: string, options: PictureOptions = {}): Picture => ({
  width,
  height,
  body,
  ...options,
});

export interface Placing {
  /** Width in the target; the height follows. */
  width?: number;
  /** Degrees, clockwise, about the centre. */
  rotate?: number;
  flip?: boolean;
  opacity?: number;
}

/** A picture's elements with its centre at (x, y), to be put into another picture's body. */
export function at(picture: Picture, x: number, y: number, placing: Placing = {}): string {
  const scale = (placing.width ?? picture.width) / picture.width;
  const turn = placing.rotate ? ` rotate(${placing.rotate})` : '';
  const opacity = placing.opacity === undefined ? '' : ` opacity="${placing.opacity}"`;
  return `<g transform="translate(${x} ${y})${turn} scale(${placing.flip ? -scale : scale} ${scale}) translate(${-picture.width / 2} ${-picture.height / 2})"${opacity}>${picture.body}</g>`;
}

/** Puts pictures and elements on each other, the first lowest; pictures come to stand in the centre. */
export function compose(
  width: number,
  height: number,
  layers: (Picture | string)[],
  options: PictureOptions = {},
): Picture {
  return svg(
    width,
    height,
    layers.map((layer) => (typeof layer === 'string' ? layer : at(layer, width / 2, height / 2))).join(''),
    options,
  );
}

interface IconSet {
  icons: Record<string, { body: string }>;
  aliases?: Record<string, { parent: string }>;
}
let iconSet: IconSet | undefined;
const iconCache = new URL('../.cache/art/icons/', import.meta.url);

/** The package is one file of 100 MB: what was used once is kept apart. */
function iconBody(name: string): string {
  const cached = new URL(`${name}.svg`, iconCache);
  if (existsSync(cached)) return readFileSync(cached, 'utf8');
  iconSet ??= JSON.parse(
    readFileSync(createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json'), 'utf8'),
  ) as IconSet;
  const icon = iconSet.icons[name] ?? iconSet.icons[iconSet.aliases?.[name]?.parent ?? ''];
  if (!icon) throw new Error(`There is no icon "${name}"`);
  mkdirSync(iconCache, { recursive: true });
  writeFileSync(cached, icon.body);
  return icon.body;
}

export interface EmojiOptions extends PictureOptions {
  size?: number;
  /** Turns all colours by so many degrees on the colour wheel. */
  hue?: number;
  /** 1 keeps the colours, 0 is grey, 1.4 is vivid. */
  saturate?: number;
  /** Above 1 is brighter. */
  brightness?: number;
  /** Replaces colours: `{ '#72ADF1': '#ff0000' }`. */
  recolor?: Record<string, string>;
  flip?: boolean;
  rotate?: number;
}

/** The dinosaur's far legs are so blue that the land seems to show between the near ones. */
const corrections: Record<string, Record<string, string>> = {
  sauropod: { '#2C5D6E': '#2b9468', '#43808B': '#37ab7b', '#5F6FAA': '#37a57c' },
};

/** An icon of the Fluent Emoji set by name ("gem-stone"). */
export function emoji(name: string, options: EmojiOptions = {}): Picture {
  const { size = 96, hue, saturate, brightness, flip, rotate, ...rest } = options;
  const recolor = options.recolor ?? corrections[name];
  delete rest.recolor;
  let body = iconBody(name);
  for (const [from, to] of Object.entries(recolor ?? {})) body = body.replaceAll(new RegExp(from, 'gi'), to);
  if (recolor) {
    const mark = hash(JSON.stringify(recolor));
    body = body
      .replaceAll(/id="([^"]+)"/g, `id="$1${mark}"`)
      .replaceAll(/url\(#([^)]+)\)/g, `url(#$1${mark})`);
  }
  const changes = [
    hue ? `<feColorMatrix type="hueRotate" values="${hue}"/>` : '',
    saturate !== undefined ? `<feColorMatrix type="saturate" values="${saturate}"/>` : '',
    brightness !== undefined
      ? `<feComponentTransfer>${['R', 'G', 'B'].map((c) => `<feFunc${c} type="linear" slope="${brightness}"/>`).join('')}</feComponentTransfer>`
      : '',
  ].join('');
  if (changes) body = `<g filter="${filter(changes, 0)}">${body}</g>`;
  const icon32 = svg(32, 32, body);
  return svg(size, size, at(icon32, size / 2, size / 2, { width: size, flip, rotate }), rest);
}

const grow = (picture: Picture, margin: number, body: (inner: string) => string): Picture => ({
  ...picture,
  width: picture.width + margin * 2,
  height: picture.height + margin * 2,
  body: body(`<g transform="translate(${margin} ${margin})">${picture.body}</g>`),
});

/** A soft shadow under the picture; the picture's size stays, so leave some room or pass a margin. */
export const shadow = (
  picture: Picture,
  { y = 4, blur = 3, color = '#2a1440', opacity = 0.4, margin = 0 } = {},
): Picture =>
  grow(
    picture,
    margin,
    (inner) =>
      `<g filter="${filter(`<feDropShadow dx="0" dy="${y}" stdDeviation="${blur}" flood-color="${color}" flood-opacity="${opacity}"/>`)}">${inner}</g>`,
  );

/** Light around the picture, which grows by twice the glow's size on each side. */
export const glow = (picture: Picture, { color = '#fff2a0', size = 8, opacity = 0.9 } = {}): Picture =>
  grow(
    picture,
    size * 2,
    (inner) =>
      `<g filter="${filter(`<feMorphology in="SourceAlpha" operator="dilate" radius="${size / 3}" result="m"/><feGaussianBlur in="m" stdDeviation="${size / 2}" result="b"/><feFlood flood-color="${color}" flood-opacity="${opacity}"/><feComposite in2="b" operator="in" result="g"/><feMerge><feMergeNode in="g"/><feMergeNode in="SourceGraphic"/></feMerge>`)}">${inner}</g>`,
  );

/** A thick sticker-like line around the picture, which grows by its width. */
export const outline = (picture: Picture, { color = '#ffffff', width = 4 } = {}): Picture =>
  grow(
    picture,
    width,
    (inner) =>
      `<g filter="${filter(`<feMorphology in="SourceAlpha" operator="dilate" radius="${width * 0.7}" result="m"/><feGaussianBlur in="m" stdDeviation="${width * 0.22}" result="s"/><feComponentTransfer in="s" result="t"><feFuncA type="linear" slope="3" intercept="-0.8"/></feComponentTransfer><feFlood flood-color="${color}"/><feComposite in2="t" operator="in" result="o"/><feMerge><feMergeNode in="o"/><feMergeNode in="SourceGraphic"/></feMerge>`)}">${inner}</g>`,
  );

// ---------------------------------------------------------------- shapes

export const rect = (
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  fill: string,
  extra = '',
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${extra}/>`;
export const circle = (cx: number, cy: number, r: number, fill: string, extra = '') =>
  `<circle cx="${cx}" cy="${cy}" r="${r}" fill="${fill}" ${extra}/>`;
export const ellipse = (cx: number, cy: number, rx: number, ry: number, fill: string, extra = '') =>
  `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}" fill="${fill}" ${extra}/>`;
export const path = (d: string, fill: string, extra = '') => `<path d="${d}" fill="${fill}" ${extra}/>`;
export const line = (d: string, stroke: string, width: number, extra = '') =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${extra}/>`;

/** Lettering in the game's display face, centred on (x, y). */
export const lettering = (text: string, x: number, y: number, size: number, fill: string, extra = '') =>
  `<text x="${x}" y="${y}" font-family="display" font-size="${size}" text-anchor="middle" dominant-baseline="central" fill="${fill}" ${extra}>${text}</text>`;
