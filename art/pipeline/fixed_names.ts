import { mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp, { type Sharp } from 'sharp';
import { portrait } from '../figures/portrait';
import { circle, compose, document, linear, type Picture, rect } from '../kit';
import { nightSky, turnPhone } from '../scenery/page';
import { publicFolder, writeAtomically } from './folders';
import { render } from './render';

const chief = (x: number, y: number, size: number): string =>
  `<g transform="translate(${x} ${y}) scale(${-size} ${size})">${portrait('spine/people/chief')}</g>`;

/** The default picture of a player: the chief's face. */
const avatar = compose(
  256,
  256,
  [rect(0, 0, 256, 256, 0, linear(['#62c9f7', '#c9f3ff'])), chief(122, 340, 1.5)],
  { scale: 1 },
);

/** The icon on a phone's home screen. Phones may crop it to a circle. */
const icon = compose(
  512,
  512,
  [
    rect(0, 0, 512, 512, 0, linear(['#2b2378', '#7a3fb0', '#f2867f', '#ffc56b'])),
    // Mars, behind the chief.
    circle(256, 236, 214, linear(['#ffb06b', '#f0603c', '#c23a3a'])) +
      circle(112, 190, 26, '#c9452f88') +
      circle(408, 232, 34, '#c9452f88') +
      circle(330, 70, 20, '#e0653c88'),
    chief(240, 668, 2.5),
  ],
  { scale: 1 },
);

/**
 * Draws the files without a hash in their names. Game servers, phones and the page around the game ask for them by these
 * fixed addresses.
 */
export async function drawFilesWithFixedNames(): Promise<void> {
  await write('account/icon/web_account.jpg', avatar, (picture) => picture.jpeg({ quality: 85 }));
  for (const size of [64, 180, 512])
    await write(`icon/${size}.png`, icon, (picture) => picture.resize(size).png({ palette: true }));
  await write('page/turn_phone.webp', turnPhone, (picture) => picture.webp({ quality: 86 }));
  publish('page/night_sky.svg', document(nightSky));
}

async function write(name: string, picture: Picture, shape: (picture: Sharp) => Sharp): Promise<void> {
  const { file } = await render(picture);
  publish(name, await shape(sharp(file)).toBuffer());
}

function publish(name: string, content: string | Uint8Array): void {
  const path = join(publicFolder, '..', name);
  mkdirSync(dirname(path), { recursive: true });
  writeAtomically(path, content);
}
