/*
 * Builds the pictures of the spectators, who differ in their colours, their hat and what they
 * hold. The records supply those parts, and one function draws the shared body around them at
 * fixed coordinates. So a new hat or held thing must be drawn for the same 180 x 240 space. The
 * pictures are built once, when the module loads.
 */
import { circle, dark, ellipse, light, line, linear, type Picture, path, rect, svg } from '../kit';

interface Fan {
  skin: string;
  hair: string;
  shirt: string;
  /** Drawn over the head, whose middle is at (90, 92). */
  hat: string;
  /** Held by the right hand at (150, 56). */
  holds: string;
}

const pennant = (color: string) =>
  line('M150 66V4', '#8a5a34', 6) + path('M147 4L104 20L147 38Z', linear([light(color, 0.2), color], -90));

const fans: Fan[] = [
  {
    skin: '#ffd2a8',
    hair: '#7a4328',
    shirt: '#2f86ff',
    hat: line('M58 80Q90 92 122 80', '#5ab8ff', 10),
    holds: pennant('#2f86ff'),
  },
  {
    skin: '#a86b45',
    hair: '#2a1a1e',
    shirt: '#ffb52e',
    hat: circle(90, 52, 15, '#2a1a1e') + rect(76, 60, 28, 8, 4, '#ff6a5a'),
    holds: '',
  },
  {
    skin: '#f0b890',
    hair: '#e8763a',
    shirt: '#f0483f',
    hat: circle(54, 104, 13, '#e8763a') + circle(126, 104, 13, '#e8763a'),
    holds: pennant('#f03a3a'),
  },
  {
    skin: '#e0a070',
    hair: '#5a3a2a',
    shirt: '#4cb868',
    hat:
      path('M54 88A36 40 0 0 1 126 88Z', linear(['#fff0c0', '#e8c070'])) +
      ellipse(90, 88, 48, 9, '#d9a550') +
      line('M56 80Q90 88 124 80', '#c9483f', 7),
    holds: '',
  },
];

/** A cheering spectator, seen from behind, 180 x 240. */
function fan({ skin, hair, shirt, hat, holds }: Fan): Picture {
  // The darker line below is wider by 6, which leaves a rim of 3 on each side of the sleeve.
  const arm = (d: string) => line(d, dark(shirt, 0.12), 30) + line(d, shirt, 24);
  // Later parts cover earlier ones: the hand hides the lower end of the pennant's stick, the shirt
  // hides the lower ends of the arms, and the head hides the inner half of each ear.
  return svg(
    180,
    240,
    holds +
      arm('M46 152Q22 116 30 72') +
      arm('M134 152Q158 116 150 72') +
      circle(30, 56, 16, skin) +
      circle(150, 56, 16, skin) +
      rect(74, 112, 32, 34, 12, dark(skin, 0.16)) +
      path(
        'M26 240V176Q28 138 66 134H114Q152 138 154 176V240Z',
        linear([light(shirt, 0.16), shirt, dark(shirt, 0.3)]),
      ) +
      circle(55, 96, 9, skin) +
      circle(125, 96, 9, skin) +
      ellipse(90, 92, 35, 36, linear([light(hair, 0.18), hair])) +
      hat,
    { group: 'arena_fight' },
  );
}

export const firstRow: Picture[] = fans.map(fan);
