/** Pictures that the page shows beside the game. */
import { portrait } from '../figures/portrait';
import { at, clip, ellipse, lettering, line, linear, path, radial, rect, svg } from '../kit';
import { launchBackdrop, placed, stars } from './launch';

/** For the sides of a wide window, stretched over all of it. */
export const nightSky = svg(2400, 900, stars(2400, 900, 420, 7));

const backdrop = launchBackdrop();
const screen = rect(-47, -87, 94, 174, 11, '#ffffff');
const phone =
  rect(-56, -100, 112, 200, 20, '#2a1440') +
  rect(-53, -97, 106, 194, 17, linear(['#6a58c8', '#3c2a86'])) +
  `<g clip-path="${clip(screen)}">${at(backdrop, 0, 0, { width: 94 })}</g>`;

const words = (text: string, y: number, size: number, fill: string): string =>
  lettering(text, 170, y + 4, size, '#3a1a5e', 'stroke="#3a1a5e" stroke-width="13" stroke-linejoin="round"') +
  lettering(text, 170, y, size, fill);

const turn = 'M306 134Q318 66 268 22';
const tip = 'M274 42L262 14L292 17Z';

/** Asks a player to hold the phone upright, where the game is larger. */
export const turnPhone = svg(
  340,
  346,
  ellipse(180, 122, 160, 122, radial(['#ffd98a66', [0.6, '#ffb86a2a'], '#ffb86a00'])) +
    // The phone as the player holds it.
    rect(82, 60, 204, 112, 20, '#ffffff26', 'stroke="#ffffffc0" stroke-width="4" stroke-dasharray="10 9"') +
    `<g transform="translate(184 116)">${phone}</g>` +
    line(turn, '#3a1a5e', 18) +
    path(tip, '#3a1a5e', 'stroke="#3a1a5e" stroke-width="20" stroke-linejoin="round"') +
    line(turn, '#ffd75e', 9) +
    path(tip, '#ffd75e', 'stroke="#ffd75e" stroke-width="9" stroke-linejoin="round"') +
    placed(portrait('spine/people/chief', 'cheer', 0.42), 76, 226, 0.72, true) +
    words('竖过来玩', 256, 46, linear(['#fffbe0', '#ffd75e'])) +
    words('部落更大！', 312, 46, linear(['#fff0b0', '#ff9a3c'])),
);
