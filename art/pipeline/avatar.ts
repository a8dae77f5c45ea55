import { mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import { portrait } from '../figures/portrait';
import { compose, linear, rect } from '../kit';
import { publicFolder, writeWhole } from './folders';
import { render } from './render';

/** The chief's face, for players without a picture of their own. */
const avatar = compose(
  256,
  256,
  [
    rect(0, 0, 256, 256, 0, linear(['#62c9f7', '#c9f3ff'])),
    `<g transform="translate(122 340) scale(-1.5 1.5)">${portrait('spine/people/chief')}</g>`,
  ],
  { scale: 1 },
);

/** Game servers hand this address on to other players, so the file keeps its name whatever it shows. */
export async function writeAvatar(): Promise<void> {
  const { file } = await render(avatar);
  const path = join(publicFolder, '../account/icon/web_account.jpg');
  mkdirSync(dirname(path), { recursive: true });
  writeWhole(path, await sharp(file).jpeg({ quality: 85 }).toBuffer());
}
