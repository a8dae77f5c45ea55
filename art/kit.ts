/**
 * Functions that draw pictures. To add a picture, add a line to a file in art/pictures/:
 *
 *   import { emoji, shadow } from '../kit'
 *   export const bundle = 'game'                       // optional: 'resources' | 'login' | 'game'
 *   export default { 'images/main/ui137': shadow(emoji('gem-stone', { size: 80 })) }
 *
 * Sizes are in design units, y points down. `npm run art` renders and packs what has changed;
 * `npx tsx art/sheet.ts <subject> <out.png>` shows all pictures of a file in art/pictures/ with their names.
 *
 * What `npm run art` writes (git-ignored):
 *   .cache/art/<bundle>.json   an index for each bundle, of type `ArtIndex` (art/art_index.ts)
 *   .cache/art/public/art/*    atlases (webp), sounds (mp3) and fonts (woff2), with a hash in their names
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { cacheFolder, writeAtomically } from './pipeline/folders';

export type Bundle = 'resources' | 'login' | 'game';

export interface Picture {
  width: number;
  height: number;
  /** SVG elements in a space of width x height. */
  body: string;
  /** Nine-patch borders in design units: left, top, right, bottom. */
  nine?: [number, number, number, number];
  /** Pixels per design unit. Default: 2. Large, soft pictures need fewer. */
  scale?: number;
  /** Saves the picture as its own file, not in an atlas. For backgrounds. */
  alone?: boolean;
  /** Pictures from one file of art/pictures/ share an atlas if they have the same group. */
  group?: string;
  /** WebP quality, 1 to 100. Default: 86, or 80 with `alone`. An atlas uses the highest quality of its pictures. */
  quality?: number;
}

export type Pictures = Record<string, Picture>;
export type PictureOptions = Omit<Picture, 'width' | 'height' | 'body'>;

const hash = (text: string) => createHash('sha1').update(text).digest('hex').slice(0, 10);

/** Rounds to one decimal, which keeps SVG paths short. */
export const n = (value: number): number => Math.round(value * 10) / 10;

/** Joins the results of `draw(0)` to `draw(count - 1)`. */
export const repeat = (count: number, draw: (i: number) => string): string =>
  Array.from({ length: count }, (_, i) => draw(i)).join('');

// ---------------------------------------------------------------- gradients, filters and clip paths

const definitions = new Map<string, string>();

/** Registers an SVG definition and returns its id. `document()` adds it to the pictures that use it. */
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

/**
 * A linear gradient for `fill` or `stroke`. It runs from top to bottom, turned clockwise by `angle` degrees. Colours may
 * have alpha ("#rrggbbaa"), and an offset from 0 to 1 before them.
 */
export function linear(colors: (string | [number, string])[], angle = 0): string {
  return `url(#${define(
    (id) =>
      `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1"${
        angle ? ` gradientTransform="rotate(${angle} .5 .5)"` : ''
      }>${stops(colors)}</linearGradient>`,
  )})`;
}

/** A radial gradient for `fill` or `stroke`. Centre and radius are fractions of the shape's size. */
export function radial(colors: (string | [number, string])[], cx = 0.5, cy = 0.5, r = 0.5): string {
  return `url(#${define(
    (id) => `<radialGradient id="${id}" cx="${cx}" cy="${cy}" r="${r}">${stops(colors)}</radialGradient>`,
  )})`;
}

/** Makes a value for `filter="…"` from SVG filter elements. `margin` is the room around the shape, as a fraction of its size. */
export function filter(elements: string, margin = 0.3): string {
  const size = 1 + margin * 2;
  return `url(#${define(
    (id) =>
      `<filter id="${id}" x="${-margin}" y="${-margin}" width="${size}" height="${size}" color-interpolation-filters="sRGB">${elements}</filter>`,
  )})`;
}

export const blur = (radius: number) => filter(`<feGaussianBlur stdDeviation="${radius}"/>`, 1);

/** Makes a value for `clip-path="…"`. */
export const clip = (shape: string) => `url(#${define((id) => `<clipPath id="${id}">${shape}</clipPath>`)})`;

/** The picture as an SVG document, with the definitions that it uses. */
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

/** Blends two colours. `amount` 0 returns `from`, 1 returns `to`. */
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
/** Mixes in deep violet instead of black, so that shadows look warm. */
export const dark = (color: string, amount = 0.25) => mix(color, '#2a1440', amount);

export interface AgePalette {
  name: string;
  sky: [string, string];
  ground: string;
  wall: string;
  roof: string;
  trim: string;
  /** For flags, signs and other details. */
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
/** The colours of the ages 1 to 8. Index 0 repeats age 1. */
export const ages: AgePalette[] = [palettes[0]!, ...palettes];

// ---------------------------------------------------------------- pictures

export const svg = (width: number, height: number, body: string, options: PictureOptions = {}): Picture => ({
  width,
  height,
  body,
  ...options,
});

export interface Placing {
  /** Width in the target picture. The proportions stay. Default: the width of the picture. */
  width?: number;
  /** Degrees, clockwise, about the centre. */
  rotate?: number;
  flip?: boolean;
  opacity?: number;
}

/** Returns the SVG elements of a picture, centred on (x, y), for the body of another picture. */
export function at(picture: Picture, x: number, y: number, placing: Placing = {}): string {
  const scale = (placing.width ?? picture.width) / picture.width;
  const turn = placing.rotate ? ` rotate(${placing.rotate})` : '';
  const opacity = placing.opacity === undefined ? '' : ` opacity="${placing.opacity}"`;
  return `<g transform="translate(${x} ${y})${turn} scale(${placing.flip ? -scale : scale} ${scale}) translate(${-picture.width / 2} ${-picture.height / 2})"${opacity}>${picture.body}</g>`;
}

/** Stacks layers, the first at the bottom. Pictures are centred. SVG elements keep their coordinates. */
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
const iconCache = join(cacheFolder, 'emoji');

/** Caches each used icon in a small file, because the icon set is one file of 100 MB. */
function iconBody(name: string): string {
  const cached = join(iconCache, `${name}.svg`);
  if (existsSync(cached)) return readFileSync(cached, 'utf8');
  iconSet ??= JSON.parse(
    readFileSync(createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json'), 'utf8'),
  ) as IconSet;
  const icon = iconSet.icons[name] ?? iconSet.icons[iconSet.aliases?.[name]?.parent ?? ''];
  if (!icon) throw new Error(`There is no icon "${name}"`);
  mkdirSync(iconCache, { recursive: true });
  writeAtomically(cached, icon.body);
  return icon.body;
}

export interface EmojiOptions extends PictureOptions {
  size?: number;
  /** Degrees by which all colours turn on the colour wheel. */
  hue?: number;
  /** 0 is grey, 1 changes nothing, more is more vivid. */
  saturate?: number;
  /** 1 changes nothing, more is brighter. */
  brightness?: number;
  /** Replaces colours: `{ '#72ADF1': '#ff0000' }`. */
  recolor?: Record<string, string>;
  flip?: boolean;
  rotate?: number;
}

/** Default of `recolor` for some icons. The blue far legs of the dinosaur look like gaps, so they become green. */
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

/** Adds a soft shadow below the picture. The picture grows only by `margin`, so the shadow needs free room in it. */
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

/** Adds a glow around the picture. The picture grows by `2 * size` on each side. */
export const glow = (picture: Picture, { color = '#fff2a0', size = 8, opacity = 0.9 } = {}): Picture =>
  grow(
    picture,
    size * 2,
    (inner) =>
      `<g filter="${filter(`<feMorphology in="SourceAlpha" operator="dilate" radius="${size / 3}" result="m"/><feGaussianBlur in="m" stdDeviation="${size / 2}" result="b"/><feFlood flood-color="${color}" flood-opacity="${opacity}"/><feComposite in2="b" operator="in" result="g"/><feMerge><feMergeNode in="g"/><feMergeNode in="SourceGraphic"/></feMerge>`)}">${inner}</g>`,
  );

/** Adds a thick outline, like that of a sticker. The picture grows by `width` on each side. */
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

/** Text in the game's display font, centred on (x, y). */
export const lettering = (text: string, x: number, y: number, size: number, fill: string, extra = '') =>
  `<text x="${x}" y="${y}" font-family="display" font-size="${size}" text-anchor="middle" dominant-baseline="central" fill="${fill}" ${extra}>${text}</text>`;
