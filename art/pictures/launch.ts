import { at, circle, compose, emoji, linear, type Pictures, radial, svg } from '../kit';
import { launchBackdrop, logo } from '../scenery/launch';
import { cloud } from '../scenery/scenery';

export const bundle = 'resources';

const dawnCloud = (width: number) =>
  svg(width, width / 2, `<g opacity=".85">${cloud(width, '#ffc0a8')}</g>`, { scale: 1 });

/** The studio's mark, which greets the player before anything else. */
const mark = compose(360, 360, [
  circle(180, 186, 150, '#7a2440') +
    circle(180, 178, 150, linear(['#ffe27a', '#ff9a2e', '#f0562f'])) +
    circle(180, 178, 126, radial(['#5a35b8', '#2a1a78'])),
  at(emoji('fire', { size: 100 }), 180, 178, { width: 170 }),
  at(emoji('sparkles', { size: 40 }), 262, 104, { width: 56 }),
]);

const title = logo();

export default {
  'images/channel/vorlane': mark,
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
