/**
 * The result of a battle, images/settlement/…
 *
 *   banner_win, banner_fail    background of the title
 *   laurel                     the left branch. The right one is its mirror image.
 *   crown, flame               above the title of a victory and of a defeat
 *   stage                      the ground below the player's soldiers
 *   tag                        a small label on cards (nine-patch)
 */
import {
  at,
  dark,
  ellipse,
  emoji,
  light,
  linear,
  mix,
  outline,
  type Picture,
  path,
  radial,
  rect,
  shadow,
  svg,
} from '../kit';

const group = 'settlement';
const gold = '#ffc02e';

/** A wide ribbon. `trim` is the colour of the lines at its edges. */
function banner(color: string, trim: string): Picture {
  const deep = dark(color, 0.6);
  const edge = `stroke="${deep}" stroke-width="6" stroke-linejoin="round"`;
  const tail = path('M8 70 H130 V160 H8 L42 115Z', linear([dark(color, 0.2), dark(color, 0.38)]), edge);
  const fold = path('M84 142 L130 160 V142Z', deep);
  const arc = (y: number, up: number) => `M78 ${y} Q320 ${y - up} 562 ${y}`;
  const body = `${arc(38, 34)} V146 Q320 112 78 146Z`;
  const seam = (y: number, width: number, paint: string) =>
    `<path d="${arc(y, 34)}" fill="none" stroke="${paint}" stroke-width="${width}"/>`;
  return shadow(
    svg(
      640,
      180,
      `${tail}${fold}<g transform="translate(640 0) scale(-1 1)">${tail}${fold}</g>` +
        path(body, linear([light(color, 0.28), color, dark(color, 0.18)]), edge) +
        seam(50, 6, trim) +
        seam(134, 6, trim) +
        path('M90 60 Q320 26 550 60 V82 Q320 48 90 82Z', '#ffffff2c'),
      { group },
    ),
    { y: 6, blur: 5 },
  );
}

/** Leaves on a curve from the lower right to the upper left. */
function laurel(): Picture {
  const leaf = (x: number, y: number, turn: number, size: number) =>
    `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})">${path(
      'M0 0 Q-17 -24 0 -54 Q17 -24 0 0Z',
      linear([light(gold, 0.5), gold, dark(gold, 0.22)]),
      `stroke="${dark(gold, 0.6)}" stroke-width="4" stroke-linejoin="round"`,
    )}${path('M0 -6 V-42', 'none', `stroke="${dark(gold, 0.25)}" stroke-width="2.5"`)}</g>`;
  const leaves = Array.from({ length: 6 }, (_, i) => {
    const turn = (i / 5) * 1.5;
    const [x, y] = [132 - Math.sin(turn) * 92, 206 - (1 - Math.cos(turn)) * 60 - i * 16];
    const lean = -62 + i * 19;
    return leaf(x, y, lean - 34, 0.94 - i * 0.05) + leaf(x, y, lean + 44, 0.86 - i * 0.05);
  });
  return shadow(svg(180, 230, leaves.join(''), { group }), { y: 3, blur: 2 });
}

const stage = svg(
  620,
  110,
  ellipse(310, 58, 308, 50, radial(['#fff6c8', [0.55, '#ffe27a88'], '#ffe27a00'])) +
    ellipse(310, 66, 252, 32, dark('#7ccf4b', 0.5)) +
    ellipse(310, 58, 252, 32, linear(['#b4ee7a', '#6cc244'])) +
    ellipse(310, 54, 226, 24, '#ffffff22'),
  { group },
);

const tagColor = '#f0483e';
const tag = svg(
  60,
  36,
  rect(0, 2, 60, 34, 11, dark(tagColor, 0.6)) +
    rect(0, 0, 60, 33, 11, dark(tagColor, 0.6)) +
    rect(3, 3, 54, 27, 8, linear([light(tagColor, 0.25), tagColor])),
  { nine: [18, 16, 18, 16], group },
);

const defeat = mix('#5d7fb8', '#7a5aa8', 0.35);

const arm = outline(emoji('flexed-biceps-medium-light', { size: 84 }), { width: 5 });

export default {
  'images/settlement/banner_win': banner('#ef3f38', '#ffd84a'),
  'images/settlement/banner_fail': banner(defeat, light(defeat, 0.5)),
  'images/settlement/laurel': laurel(),
  'images/settlement/crown': shadow(emoji('crown', { size: 150, saturate: 1.5, group }), { y: 4, blur: 3 }),
  'images/settlement/flame': shadow(
    svg(150, 150, at(emoji('fire', { size: 150 }), 75, 75) + at(arm, 78, 84), {
      group,
    }),
    { y: 4, blur: 3 },
  ),
  'images/settlement/stage': stage,
  'images/settlement/tag': tag,
} satisfies Record<string, Picture>;
