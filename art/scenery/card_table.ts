import { circle, ellipse, linear, type Picture, radial, rect, repeat, svg } from '../kit';

/** Where the player's cards lie: felt with a pattern, and a border of wood above. 1040 x 1640. */
export function cardTable(): Picture {
  const signs = repeat(17, (row) =>
    repeat(9, (column) => {
      const x = 65 + column * 130 - (row % 2) * 65;
      const y = 50 + row * 98;
      return `<g opacity=".07" transform="rotate(${(row * 5 + column * 3) % 2 ? 12 : -12} ${x} ${y})">${rect(x - 20, y - 28, 40, 56, 9, 'none', 'stroke="#ffffff" stroke-width="6"')}${circle(x, y, 8, '#ffffff')}</g>`;
    }),
  );
  return svg(
    1040,
    1640,
    rect(0, 0, 1040, 1640, 0, linear(['#2f6fc4', '#2a57a8', '#233f86', '#1f3272'])) +
      signs +
      ellipse(520, 420, 700, 460, radial(['#ffffff30', '#ffffff00'])),
    { alone: true, scale: 1, quality: 82 },
  );
}
