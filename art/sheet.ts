/**
 * Draws all pictures of a file in art/pictures/ with their names: `npx tsx art/sheet.ts <subject> <out.png> [part of a
 * path]`. The subject is the file's name without its ending.
 */
import sharp from 'sharp';
import type { Picture } from './kit';
import { render } from './pipeline/render';
import { loadSubjects } from './pipeline/subjects';

/**
 * An empty `part` is contained in every path, so leaving it out shows all pictures of the subject.
 */
const [subject, out = 'sheet.png', part = ''] = process.argv.slice(2);
if (!subject) throw new Error('Name a subject: a file of art/pictures, without its ending');
const pictures = (await loadSubjects(subject)).flatMap((found) => Object.entries(found.pictures));
const shown = pictures.filter(([path]) => path.includes(part));
/**
 * More than 60 pictures get small cells. The sheet stays within 1600 pixels: at most 12 columns of
 * 132 or 8 of 200.
 */
const cell = shown.length > 60 ? 132 : 200;
const columns = Math.min(shown.length, Math.floor(1600 / cell));
const label = 16;

async function tile([path, picture]: [string, Picture], index: number) {
  const rendered = await render(picture);
  // The 12 pixels leave a margin of at least 6 on each side. Small pictures keep their size, so
  // the real width and height must come back with the data to centre them.
  const image = await sharp(rendered.file)
    .resize({ width: cell - 12, height: cell - 12, fit: 'inside', withoutEnlargement: true })
    .toBuffer({ resolveWithObject: true });
  // With 8 columns, index 9 lands at left 200 and top 216, because each row also holds a label.
  const left = (index % columns) * cell;
  const top = Math.floor(index / columns) * (cell + label);
  // Cutting from the front keeps the end of the path: the last 35 characters in a cell of 200, the
  // last 23 in one of 132.
  const name = path
    .split('/')
    .slice(-3)
    .join('/')
    .slice(-Math.floor(cell / 5.6));
  const text = Buffer.from(
    `<svg width="${cell}" height="${label}"><text x="${cell / 2}" y="11" font-size="10" font-family="sans-serif" text-anchor="middle" fill="#333">${name}</text></svg>`,
  );
  return [
    {
      input: image.data,
      left: left + Math.round((cell - image.info.width) / 2),
      top: top + Math.round((cell - image.info.height) / 2),
    },
    { input: text, left, top: top + cell },
  ];
}

const tiles = (await Promise.all(shown.map(tile))).flat();
await sharp({
  create: {
    width: columns * cell,
    height: Math.ceil(shown.length / columns) * (cell + label),
    channels: 3,
    background: '#bcd7e8',
  },
})
  .composite(tiles)
  .png()
  .toFile(out);
console.log(`Wrote ${shown.length} pictures to ${out}`);
