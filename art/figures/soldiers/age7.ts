/*
 * Builds six soldier rigs as SVG strings, with numbers that place and scale their parts. Helpers
 * return markup that is joined with +, so whatever comes later in a sum is painted over what came
 * before. The finished parts go to human for the two-legged figures and to machine for the
 * vehicles, and the rigs leave through the default export. All figures look left, so guns and
 * muzzle flashes sit at negative x.
 */
import { circle, dark, ellipse, line, path, radial } from '../../kit';
import { muzzle, spark } from '../arms';
import { arm, faceOf, leg, skins, skullOf, torso } from '../people';
import { human } from '../plans/human';
import { machine } from '../plans/machine';
import type { Rig } from '../rig';
import { ball, blob, limb, puff, put, slab } from '../shapes';
import { robe } from './age4';

/**
 * Shared by marine, polar, frostMage and warship, so a change here repaints all four.
 */
const white = '#eef3ff';
const cyan = '#35e0ff';
const navy = '#3a4a80';

/**
 * Three strokes share one axis: a faint one 15 wide for the glow, a solid one 9 wide, and a white
 * core 4 wide. The core is one unit shorter at each end, so colour still shows around its tips.
 */
const lightBlade = (color: string) =>
  line('M0 -8L0 -50', color, 15, 'opacity=".32"') +
  line('M0 -8L0 -50', color, 9) +
  line('M0 -9L0 -49', '#ffffff', 4) +
  puff(limb(0, 8, 0, -6, 6.4, 6.4, '#4a5068') + line('M-5 -6L5 -6', '#c9d3e6', 4));
/**
 * The face is null because the visor is painted inside the head. Helmet, visor and gleam must keep
 * this order, or the helmet would cover the visor.
 */
const marine = human({
  head:
    puff(
      path('M-22 -18Q-24 -42 0 -44Q24 -42 23 -16Q23 4 0 5Q-22 4 -22 -18Z', white) +
        path('M18 -28L26 -26L26 -10L18 -8Z', navy) +
        path('M-6 -44L6 -44L4 -33L-4 -33Z', '#ff6a3c'),
    ) +
    puff(path('M-22 -20Q-10 -31 12 -26Q16 -18 11 -9Q-8 -5 -21 -10Z', '#1f3a78')) +
    path('M-18 -20Q-8 -27 6 -25Q-4 -21 -16 -15Z', '#7fe8ff') +
    line('M-13 -1L3 -1', '#9aa8c8', 2.6),
  face: null,
  body:
    torso(
      white,
      path('M-10 -21L10 -21L6 -8L-6 -8Z', navy) +
        circle(0, -15, 3.4, cyan) +
        line('M-13 -2L13 -2', '#ff6a3c', 4),
    ) + puff(ball(-13, -19, 6, '#ff6a3c', 5)),
  arm: arm(navy, white, 9, navy),
  leg: leg(navy, white, 7),
  weapon: lightBlade('#35b8ff'),
  back: puff(slab('-2 -12, 10 -13, 11 10, 0 11', '#9aa8c8', 4)) + path('M2 12Q6 26 9 12Z', '#ffb02e'),
  attack: 'chop',
});

/**
 * The wheels stand 18 apart with radius 6, which leaves gaps of 6. The hubs repeat the colour of
 * the belt, so they look like holes, and the parameter tints the wheels alone.
 */
const track = (color: string) =>
  puff(slab('-38 0, -30 -9, 30 -9, 38 0, 30 10, -30 10', '#3a4058', 7)) +
  [-27, -9, 9, 27].map((x) => circle(x, 0.5, 6, color) + circle(x, 0.5, 2.4, '#3a4058')).join('');
/**
 * The track is painted first and moved down by 14, so its top edge goes from -9 to 5, exactly
 * where the cyan band of the hull ends. Changing that offset opens a gap or hides the wheels.
 */
const polar = machine({
  body:
    put(track('#b8c8e4'), 0, 14) +
    puff(slab('-38 2, -26 -14, 28 -14, 38 2', white, 5) + path('M-38 1L38 1L36 5L-40 5Z', cyan)) +
    puff(blob('-20 -14, -15 -30, 8 -33, 20 -27, 22 -14', '#8ab4f0', 0.2)) +
    puff(slab('-13 -18, -10 -26, 2 -27, 2 -18', '#1f3a78', 3)) +
    line('M-9 -24L-3 -25', '#7fe8ff', 2) +
    puff(path('M28 -13L34 -13L36 -28L32 -30Z', '#7a88b0')),
  height: 26,
  gun: puff(
    limb(8, 0, -26, 0, 11, 8, navy) + limb(-26, 0, -32, 0, 12, 12, white) + line('M-10 -5L-10 5', cyan, 3.4),
  ),
  gunAt: [-14, 22],
  flash: spark('#6fe4ff', 26),
  flashAt: [-42, 0],
  top: puff(line('M0 0L0 -16', '#7a88b0', 2.6) + ball(0, -18, 4, '#ff5a4a')),
  topAt: [10, 32],
  attack: 'shoot',
});

/**
 * The head is layered from back to front: shell, dark window, pilot, then the translucent rim over
 * the pilot. Skull and hair share the offset -3, -12 and the scale 0.58, so they must be moved
 * together. The face has its own offset but needs the same scale.
 */
const mech = human({
  // The pilot is visible inside the machine.
  head:
    puff(
      blob('-27 -4, -29 -30, -16 -42, 14 -42, 27 -30, 26 -4, 12 3, -14 3', '#ffb02e', 0.2) +
        path('M-28 -10L26 -10L25 -3L-27 -3Z', '#3a4058') +
        line('M-27 -6L26 -6', '#ffb02e', 3, 'stroke-dasharray="5 6"'),
    ) +
    puff(path('M-22 -30Q-2 -42 16 -31L15 -13L-21 -13Z', '#2a3050')) +
    put(skullOf(skins.fair), -3, -12, 0, 0.58) +
    put(
      path(
        'M-21 -24Q-26 -44 -14 -46L-8 -56L-1 -46L6 -57L11 -45L22 -48Q26 -34 20 -20Q2 -32 -21 -24Z',
        '#ff4a6a',
      ),
      -3,
      -12,
      0,
      0.58,
    ) +
    put(faceOf({ skin: skins.fair, brow: '#c22a4a' })[0]!, -5.6, -23, 0, 0.58) +
    path('M-22 -30Q-2 -42 16 -31L16 -28Q-2 -38 -22 -27Z', '#7fe8ff', 'opacity=".8"') +
    puff(line('M16 -42L22 -60', '#7a88b0', 3) + ball(22.6, -62, 3.6, '#ff4a3a')),
  face: null,
  body:
    puff(
      blob('-15 4, -17 -12, -10 -24, 10 -24, 17 -12, 15 4', '#3a4058', 0.2) +
        path('M-10 -12L10 -12L8 0L-8 0Z', '#ff6a3c'),
    ) + circle(0, -6, 3.4, '#fff3a0'),
  arm: puff(
    ball(0, 0, 8.6, '#ffb02e') +
      limb(0, 2, 0, 12, 8, 9, '#7a88b0') +
      blob('-11 10, 11 10, 13 22, 7 29, -7 29, -13 22', '#e0503c', 0.2) +
      line('M-5 23L-5 28M0 24L0 29M5 23L5 28', dark('#e0503c', 0.4), 2),
  ),
  leg: puff(limb(0, -2, 0, 11, 13, 11, '#7a88b0') + slab('-11 12, 7 12, 9 17, -13 17', '#3a4058', 2)),
  flash: spark('#ffb02e', 22),
  flashAt: [0, -30],
  attack: 'punch',
  restAngles: [-34, 0, -50],
  scale: 1.04,
});

/**
 * The hull is painted after the pilot and so hides its lower half, which makes it sit inside. The
 * lamps follow the curve of the rim: y is 5 at x 0, 4.1 at 15 and 3.2 at 30. Even indexes are
 * pink, odd ones yellow.
 */
const saucer = machine({
  flies: true,
  body:
    path('M-16 16L16 16L28 42L-28 42Z', radial([[0, '#fff3a0cc'], '#fff3a000'], 0.5, 0, 0.9)) +
    puff(blob('-19 -6, -16 -24, 0 -32, 16 -24, 19 -6', '#8fe8ff', 0.25)) +
    put(
      ball(0, 0, 11, '#7fe05a', 10) +
        ellipse(-5, 1, 3.4, 4.6, '#2a1440') +
        ellipse(4, 1, 3.4, 4.6, '#2a1440') +
        circle(-6, -1, 1.2, '#ffffff') +
        circle(3, -1, 1.2, '#ffffff') +
        line('M-3 7Q0 9 2 7', '#2a6a2c', 1.4) +
        line('M0 -10L0 -15', '#7fe05a', 2.4),
      -2,
      -10,
      0,
      0.9,
    ) +
    path('M-12 -22Q-7 -29 1 -29', 'none', 'stroke="#ffffff" stroke-width="3" stroke-linecap="round"') +
    puff(
      blob('-46 5, -26 -6, 0 -9, 26 -6, 46 5, 24 15, 0 18, -24 15', '#b48af0', 0.3) +
        path('M-46 5Q0 15 46 5Q30 17 0 18Q-30 17 -46 5Z', '#7a52c8'),
    ) +
    [-30, -15, 0, 15, 30]
      .map((x, i) => circle(x, 5 - Math.abs(x) * 0.06, 3.4, i % 2 ? '#ffe27a' : '#ff7ab8'))
      .join(''),
  height: 48,
  flash: spark('#ff7ab8', 24),
  flashAt: [-44, -2],
  attack: 'shoot',
});

const ice = '#8fe6ff';
/**
 * Each flake stroke runs through the centre with barbs at both ends, so three turns of 60 degrees
 * give six arms. The flake is drawn around y -48 while flashAt says 48: mount points count y
 * upward, drawings count it downward.
 */
const frostMage = human({
  head:
    skullOf(skins.fair) +
    puff(
      path(
        'M-24 -14Q-28 -44 0 -48Q28 -44 26 -10Q26 6 16 8L12 1L16 -14Q12 -32 -2 -32Q-16 -30 -18 -14L-16 0L-21 2Z',
        '#5a6ae0',
      ),
    ) +
    puff(line('M-18 -4Q-20 -30 -2 -32Q15 -31 15 -4', white, 6)) +
    puff(path('M0 -46L5 -60L10 -46L6 -38Z', ice)) +
    line('M-12 -15L12 -15', 'none', 1),
  face: { skin: skins.fair, brow: '#3a4ab0', iris: '#5a4ae0', mild: true },
  body: robe('#5a6ae0', white, path('M0 -20L4 -12L0 -4L-4 -12Z', ice) + line('M-14 -1Q0 3 14 -1', ice, 3)),
  arm: arm(skins.fair, '#5a6ae0', 12, white),
  leg: leg(navy, white),
  weapon:
    puff(line('M0 20L0 -34', '#c9d3f4', 4.6)) +
    [0, 60, 120]
      .map((t) => put(line('M0 -17L0 17M-4.6 -13L0 -9L4.6 -13M-4.6 13L0 9L4.6 13', ice, 3.8), 0, -48, t))
      .join('') +
    puff(ball(0, -48, 5.4, '#ffffff')),
  flash: spark('#6f9aff', 30),
  flashAt: [0, 48],
  attack: 'cast',
});

/**
 * Flames and fins come before the hull, which covers their roots: the flames start at x 40 and 38,
 * and the hull reaches 44. The gun hangs at -14, matching the hull's lower edge at y 14.
 */
const warship = machine({
  flies: true,
  body:
    put(
      path('M0 -5Q26 -3 34 0Q26 3 0 5Z', '#ff8a2e') + path('M0 -3Q14 -2 20 0Q14 2 0 3Z', '#fff3a0'),
      40,
      -8,
    ) +
    put(
      path('M0 -5Q22 -3 28 0Q22 3 0 5Z', '#ff8a2e') + path('M0 -3Q12 -2 16 0Q12 2 0 3Z', '#fff3a0'),
      38,
      6,
    ) +
    puff(path('M8 -14L34 -40L44 -38L36 -12Z', '#e0503c') + path('M4 10L30 30L44 30L34 8Z', '#b8402f')) +
    puff(
      path('M-54 4Q-38 -14 -6 -18L34 -18Q44 -16 44 0Q44 14 34 14L-16 14Q-40 12 -54 4Z', white) +
        path('M-54 4Q-10 8 44 2Q44 14 34 14L-16 14Q-40 12 -54 4Z', '#9fb0d8'),
    ) +
    puff(path('M-26 -11Q-12 -24 8 -18L6 -8L-24 -6Z', '#1f3a78')) +
    line('M-18 -12Q-8 -18 2 -16', '#7fe8ff', 2.6) +
    circle(16, -7, 3, cyan) +
    circle(26, -7, 3, cyan) +
    line('M-34 6L30 6', '#e0503c', 3),
  height: 48,
  gun: puff(limb(8, 0, -16, 0, 9, 6, navy) + line('M-16 -4L-16 4', cyan, 4)),
  gunAt: [-12, -14],
  flash: muzzle('#35c8ff', '#ffffff', 1.1),
  flashAt: [-20, 0],
  attack: 'shoot',
  scale: 0.95,
});

/**
 * The cast widens the type to any string key, so the compiler won't catch a misspelt name where
 * this table is read.
 */
export default {
  xingjizhanshi: marine,
  jidizhanche: polar,
  jijiakuangtu: mech,
  feidie: saucer,
  jidimofashi: frostMage,
  xingjizhanjian: warship,
} as Record<string, Rig>;
export { torso };
