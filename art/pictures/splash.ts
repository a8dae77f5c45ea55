/** The first picture that a player sees. The page loads this atlas together with its code, so keep it small. */
import {
  at,
  circle,
  compose,
  emoji,
  lettering,
  linear,
  outline,
  type Pictures,
  path,
  rect,
  svg,
} from '../kit';

export const bundle = 'resources';

const wordmark = (y: number, fill: string, extra: string) => lettering('VORLANE', 260, y, 92, fill, extra);
const edge = 'stroke="#3a1a5e" stroke-width="22" stroke-linejoin="round"';

/** The company's logo: a rocket above the name. */
const emblem = compose(520, 460, [
  circle(260, 176, 168, '#3a1a5e') +
    circle(260, 172, 156, linear(['#4b3cc4', '#b04fd0', '#ff9a5c'])) +
    path('M112 222Q160 168 206 214T300 204T408 222A156 156 0 0 1 112 222Z', '#7a2f7e') +
    path('M107 200Q180 258 262 232T413 200A156 156 0 0 1 107 200Z', '#4a1d63'),
  at(emoji('sparkles', { size: 60 }), 372, 196),
  at(emoji('ringed-planet', { size: 78 }), 162, 116),
  at(emoji('fire', { size: 64 }), 196, 268),
  at(outline(emoji('rocket', { size: 190 }), { width: 6 }), 268, 160, { rotate: -6 }),
  wordmark(398, '#3a1a5e', edge) + wordmark(390, linear(['#fff7c9', '#ffb22e']), ''),
]);

export default {
  'images/channel/vorlane': compose(520, 520, [at(emblem, 260, 230)]),
  'images/channel/paper': svg(8, 8, rect(0, 0, 8, 8, 0, '#fff6e0')),
} satisfies Pictures;
