/*
 * Draws the pictures of the launch screen: a backdrop, two tinted clouds and the logo. The logo is
 * drawn once, and the login picture of each listed language shares it.
 */
import { type Pictures, svg } from '../kit';
import { launchBackdrop, logo } from '../scenery/launch';
import { cloud } from '../scenery/scenery';

export const bundle = 'resources';

const dawnCloud = (width: number) =>
  svg(width, width / 2, `<g opacity=".85">${cloud(width, '#ffc0a8')}</g>`, { scale: 1 });

const title = logo();

export default {
  ...Object.fromEntries(
    ['zh', 'zh_tw', 'en', 'ja', 'ko', 'th', 'vi'].map((language) => [
      `images/i18n/${language}/login1`,
      title,
    ]),
  ),
  'launch/backdrop': launchBackdrop(),
  'launch/cloud1': dawnCloud(260),
  'launch/cloud2': dawnCloud(170),
  'launch/logo': title,
} satisfies Pictures;
