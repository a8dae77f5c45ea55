/*
 * Builds one age's interface pictures as records keyed by file name. A single theme feeds `ageSet`
 * for the shared pictures, and the hand-drawn panel and ribbon are then added to that record. The
 * theme must be declared before the stones, which read its ink colour while the module loads; the
 * knots and the ribbon read it only when the set is built.
 */
import { circle, dark, light, line, linear, type Picture, path, svg } from '../kit';
import { all, round } from './outline';
import { roof } from './roofs';
import { type AgeSet, ageSet, bothSides, cornerOrnament, emblemPanel, panel, type Theme } from './set';

/** Ages 1 and 2: poles tied with rope, hides and bones. */
const wood = '#e09c4a';
const hide = '#c25a2e';
const bone = ['#fffdf3', '#f3e6cb', '#cfae82'];

/**
 * Panel corners get a radius of 46 * 0.8 = 36.8. Without a `gleam`, `button` falls back to its
 * light strip.
 */
export const theme: Theme = {
  corners: all(round, 0.8),
  buttons: all(round),
  radius: 46,
  buttonRadius: 32,
  ink: '#4e2618',
  frame: '#e2a659',
  inlay: '#ffe08a',
  rim: bone,
  wing:
    line('M6 8H80', '#d9b27c', 5) +
    circle(80, 5, 4, '#d9b27c') +
    circle(80, 11, 4, '#d9b27c') +
    circle(6, 8, 2.5, '#d9b27c'),
  tabOn: '#ffb52e',
  tabOff: '#bd7440',
  bar: ['#ffd9a0', '#965a34', '#683a26'],
};

/**
 * The knot reaches 32 units from the corner, inside the 54 that never stretch. The lower copy
 * turns y into 156 - y, so its centre moves from 15 to 141.
 */
const tied = (top: boolean) => {
  const rope = 'M1 25L25 1M7 29L29 7M3 3L27 27';
  const drawn =
    circle(15, 15, 17, theme.ink) +
    circle(15, 15, 13.5, '#e0b878') +
    line(rope, '#b98546', 7) +
    line(rope, '#fff0cc', 4.5);
  return top ? drawn : `<g transform="translate(0 156) scale(1 -1)">${drawn}</g>`;
};

const skin = (): Picture => {
  const knob =
    line('M20 45H70', theme.ink, 24) +
    circle(18, 36, 14, theme.ink) +
    circle(18, 55, 14, theme.ink) +
    circle(18, 36, 10, '#fffdf3') +
    circle(18, 55, 10, '#ecdcbc') +
    line('M18 45H70', '#f3e6cb', 16);
  // The bone comes first, so the hide covers its inner end at x = 70. `compact` cuts from 88 to
  // 272, which leaves a width of 176 and keeps the wavy ends.
  return svg(
    360,
    100,
    bothSides(360, knob) +
      path(
        'M46 10Q66 4 90 4H270Q294 4 314 10Q326 26 318 46Q328 70 312 84Q294 90 270 90H90Q66 90 48 84Q32 70 42 46Q34 26 46 10Z',
        dark(hide, 0.7),
      ) +
      path(
        'M49 14Q68 8.500 90 8.500H270Q292 8.500 311 14Q321 28 313.5 46Q323 68 309 79.5Q292 85 270 85H90Q68 85 51 79.5Q37 68 46.500 46Q39 28 49 14Z',
        linear([light(hide, 0.25), hide, dark(hide, 0.18)]),
      ),
    { nine: [84, 49, 84, 49] },
  );
};

/** Stones, on which a panel stands. */
const stones =
  path(
    'M36 96Q30 78 46 76Q48 50 70 48H100Q112 76 106 96Z',
    linear(['#ded6cc', '#a79a98']),
    `stroke="${theme.ink}" stroke-width="5" stroke-linejoin="round"`,
  ) +
  line('M72 94Q62 82 70 64M90 94Q84 84 90 74', '#6d5f63', 3.5) +
  line('M44 86Q46 82 51 82M78 82Q80 77 85 76', '#ffffff', 4);

/**
 * Strips are filled shapes laid over each other, so their distances must rise: the first stays
 * visible only from 3.5 to 7.
 */
export const hideSet = (): AgeSet => ({
  ...ageSet(theme),
  panel: panel(theme, {
    inset: 1,
    strips: [
      [3.5, light(wood, 0.5)],
      [7, light(wood, 0.12)],
      [12.5, dark(wood, 0.2)],
    ],
    details: bothSides(160, tied(true) + tied(false)),
  }),
  ribbon: skin(),
});

/** Separate from `hideSet`, because they belong to the bundle "game". The first bundle must stay small. */
export const hideOrnaments = (): AgeSet => ({
  emblem_panel: emblemPanel(theme),
  ornament_top: roof(1, theme.ink),
  ornament_corner: cornerOrnament(theme, stones, 1),
});
