/**
 * `npx tsx art/figures/sheet.ts <out.png> [part of a path …] [@animation]` draws figures at several times of their
 * animations. With an animation, such as "@attack", it draws 14 times of that one only.
 */
import { writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import type { FigureData } from '../../src/engine/figure/figure_data';
import { document, filter, type Pictures, svg } from '../kit';
import sets from './index';
import { poseOf } from './pose';

/**
 * If two sets use the same path, the later one replaces the earlier. The same holds for the
 * pictures below.
 */
const figures = Object.assign({}, ...sets.map((set) => set.figures)) as Record<string, FigureData>;
const parts = Object.assign({}, ...sets.map((set) => set.pictures)) as Pictures;
const images = new Map<string, string>();

/** Draws a part with the usual resolution of an atlas, so that the sheet looks like the game. */
function image(frame: string): string {
  // A picture recurs in many poses, so it is rendered once and its data URL is kept under its
  // frame name.
  let url = images.get(frame);
  if (!url) {
    const png = new Resvg(document(parts[frame]!), {
      fitTo: { mode: 'zoom', value: 2 },
      font: { loadSystemFonts: false },
    })
      .render()
      .asPng();
    url = `data:image/png;base64,${png.toString('base64')}`;
    images.set(frame, url);
  }
  return url;
}

function tinted(color: number): string {
  // White multiplies by 1, so it needs no filter.
  if (color === 0xffffff) return '';
  const [r, g, b] = [color >> 16, (color >> 8) & 255, color & 255].map((part) => part / 255);
  // The matrix scales red, green and blue, and its last row keeps alpha. 0xff8000 gives the
  // factors 1, 0.502 and 0.
  return ` filter="${filter(`<feColorMatrix values="${r} 0 0 0 0 0 ${g} 0 0 0 0 0 ${b} 0 0 0 0 0 1 0"/>`)}"`;
}

const drawPose = (data: FigureData, animation: string, time: number): string =>
  poseOf(data, animation, time)
    .map(({ picture: { frame, width, height }, matrix, alpha, tint }) => {
      // The box is centred on the origin because a picture's x and y in the figure data are those
      // of its centre. The matrix then moves it into place.
      const box = `x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}"`;
      return `<image href="${image(frame)}" ${box} opacity="${alpha}"${tinted(tint)} transform="matrix(${matrix.join(' ')})"/>`;
    })
    .join('');

const [out = 'figures.png', ...words] = process.argv.slice(2);
const pathParts = words.filter((word) => !word.startsWith('@'));
const onlyAnimation = words.find((word) => word.startsWith('@'))?.slice(1);
const chosen = Object.entries(figures).filter(
  ([path]) => !pathParts.length || pathParts.some((word) => path.includes(word)),
);
/**
 * Naming an animation turns the brief layout off, however many figures match.
 */
const brief = chosen.length > 6 && !onlyAnimation;
/** Size of the largest part. */
const room = Math.max(
  ...chosen.flatMap(([, data]) => data.pictures.map(({ width, height }) => Math.max(width, height))),
);
const columns = brief ? 12 : room > 130 ? 4 : 7;
const cell = room > 130 && !brief ? { width: 330, height: 300 } : { width: 135, height: 165 };

/** The animations to draw, with times from 0 (start) to 1 (end). */
function momentsOf(path: string, data: FigureData): [string, number[]][] {
  // The times run from 0 to 13/14, so the end itself isn't drawn. Figures without this animation
  // take up no cells.
  if (onlyAnimation)
    return data.animations[onlyAnimation]
      ? [[onlyAnimation, Array.from({ length: 14 }, (_, i) => i / 14)]]
      : [];
  if (path.startsWith('spine/soldier/')) {
    const idlePose: [string, number[]] = ['idle', [0]];
    // Three poses each, so four soldiers fill a row of 12. The full list below has 14, which is
    // two rows of 7. Every animation named here must exist, since its duration is read without a
    // check.
    if (brief) return [idlePose, ['attack', [0.3, 0.5]]];
    return [
      idlePose,
      ['move', [0, 0.25, 0.5, 0.75]],
      ['attack', [0.15, 0.3, 0.4, 0.5, 0.62, 0.85]],
      ['death', [0.15, 0.42, 0.7]],
    ];
  }
  const times = brief ? [0.35, 0.7] : [0.1, 0.25, 0.4, 0.55, 0.7, 0.9];
  return Object.keys(data.animations).map((name) => [name, times]);
}

/**
 * Index of the next free cell, counted row by row.
 */
let place = 0;
let body = '';
for (const [path, data] of chosen) {
  // Effects are drawn over a soldier.
  const model = path.includes('effect')
    ? drawPose(figures['spine/soldier/yuanshirenzhanshi']!, 'idle', 0)
    : '';
  const poses = momentsOf(path, data).flatMap(([name, times]) =>
    times.map((time) => model + drawPose(data, name, time * data.animations[name]!.duration)),
  );
  // A brief sheet starts a new row only if the poses don't fit into the current one: at cell 10 of
  // 12, three poses move on to cell 12. Otherwise each figure begins its own row.
  if (brief ? (place % columns) + poses.length > columns : place % columns)
    place = Math.ceil(place / columns) * columns;
  const tall = Math.max(...data.pictures.map((picture) => picture.height));
  // Shrinks tall figures but never enlarges small ones: a tallest picture of 150 gives 0.5, one of
  // 60 gives 1.
  const size = path.startsWith('spine/effect') || !brief ? 1 : Math.min(1, 75 / tall);
  poses.forEach((pose, i) => {
    const x = (place % columns) * cell.width;
    const y = Math.floor(place / columns) * cell.height;
    if (!i)
      body += `<text x="${x + 6}" y="${y + 14}" font-size="11" font-family="sans-serif" fill="#33402a">${path}</text>`;
    // The figure's origin lies at 88% of the cell's height, which leaves most of the room above
    // it.
    body += `<g transform="translate(${x + cell.width / 2} ${y + cell.height * 0.88}) scale(${size})">${pose}</g>`;
    place++;
  });
}
const width = columns * cell.width;
const height = Math.ceil(place / columns) * cell.height;
const sheet = svg(width, height, `<rect width="${width}" height="${height}" fill="#b9dc8e"/>${body}`);
writeFileSync(out, new Resvg(document(sheet), { fitTo: { mode: 'width', value: 1600 } }).render().asPng());
console.log(`Wrote ${chosen.length} figures to ${out}`);
