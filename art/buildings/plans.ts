/*
 * Builds the drawings of the buildings as strings of SVG markup. A caller takes a plan from the
 * list at the end by building type and gives it a `Site`; the plan joins walls, roofs and
 * ornaments from the material with shapes from the kit. The ground is y = 0 and heights are
 * negative. The order of joining is the order of painting, so what stands at the back comes first.
 * `step` decides which parts appear and how large they are, while `age` picks colours and some of
 * the parts.
 */
import {
  ages,
  at,
  circle,
  dark,
  ellipse,
  emoji,
  light,
  line,
  linear,
  n,
  path,
  radial,
  rect,
  repeat,
} from '../kit';
import { gear, type Material, round } from './materials';

/** The arguments of a plan. `step` is 1 (simple) to 6 (grand). */
export interface Site {
  /**
   * Supplies the walls, roofs, doors, windows, bases and crowns, so a plan sets only their places
   * and sizes.
   */
  m: Material;
  /**
   * Index into `ages`, `ores` and the devices of `power`. The last two have a filler at 0 and
   * entries for 1 to 8.
   */
  age: number;
  step: number;
}

/**
 * The parts are ordinary arguments, so they are built even when the condition is false and are
 * then dropped. A part must therefore be able to draw itself at any step, including those where it
 * stays hidden.
 */
export const when = (condition: boolean, ...parts: string[]): string => (condition ? parts.join('') : '');

/**
 * Lifts the picture by half its width before placing it: width 30 at y = 6 is placed at y = -9.
 */
export function icon(name: string, x: number, y: number, width: number, flip = false): string {
  return at(emoji(name, { size: 32 }), x, y - width / 2, { width, flip });
}

/** A wall with a roof. `door` is the width of the door, 0 for none. A wide wall gets a window on each side of it. */
function house(
  { m }: Site,
  x: number,
  y: number,
  width: number,
  height: number,
  roof: number,
  door = 0,
): string {
  // Room left on each side of the door, which counts as 1.4 times its width to leave space for a
  // frame. The hall at step 1 has width 87 and door 25, so 26 is left. That is over 18, and the
  // windows go to x = -27.5 and 27.5, which is 3 nearer the door than the middle of the free
  // strip.
  const spare = (width - door * 1.4) / 2;
  return (
    m.wall(x, y, width, height) +
    when(door > 0, m.door(x, y, door)) +
    when(
      door > 0 && spare > 18,
      m.window(x - width / 2 + spare / 2 + 3, y - height * 0.32, 11),
      m.window(x + width / 2 - spare / 2 - 3, y - height * 0.32, 11),
    ) +
    m.roof(x, y - height, width, roof)
  );
}

/**
 * Places one window at 55% of the height and a second at 20% only above a height of 80. The hall's
 * towers at step 4 are 82 high and so have both. The window width stops growing at 12, once the
 * wall is 37.5 wide.
 */
function tower({ m }: Site, x: number, y: number, width: number, height: number, roof: number): string {
  return (
    m.wall(x, y, width, height) +
    m.window(x, y - height * 0.55, Math.min(12, width * 0.32)) +
    when(height > 80, m.window(x, y - height * 0.2, Math.min(12, width * 0.32))) +
    m.roof(x, y - height, width, roof)
  );
}

/**
 * The pole stands on (x, y) and the cloth reaches 24 to the right of it, also for a flag on the
 * left of a building. Leave that much room when placing one.
 */
export function flag(x: number, y: number, height: number, color: string): string {
  const top = y - height;
  return (
    line(`M${x} ${y}V${n(top)}`, '#8a5a34', 3.4) +
    path(
      `M${x + 1} ${n(top)}Q${x + 12} ${n(top - 5)} ${x + 24} ${n(top + 3)}L${x + 18} ${n(top + 9)}L${x + 24} ${n(top + 16)}Q${x + 12} ${n(top + 9)} ${x + 1} ${n(top + 15)}Z`,
      linear([light(color, 0.3), color], -90),
    ) +
    circle(x, n(top), 3.4, '#ffd452')
  );
}

/** Type 1: a hall with wings and towers. */
function hall(site: Site): string {
  const { m, step, age } = site;
  const { accent } = ages[age];
  const width = 82 + step * 5;
  const wall = 38 + step * 4;
  // Serves only the small crown of step 2. The wall is 46 high there, so this is -90, and the
  // crown sits at -102 in ages 1 and 2 and at -86 in the others.
  const top = -wall - 34 - step * 5;
  // The wings of step 3 give way to towers from step 4. The upper storey stands 12 above the top
  // of the main wall, at -62 in step 3, and the main house is painted after it so that its roof
  // overlaps the storey's foot. Moving the main house forward in this chain would lay the storey
  // over that roof.
  return (
    when(step >= 4, tower(site, -66, 0, 32, 62 + step * 5, 38), tower(site, 66, 0, 32, 62 + step * 5, 38)) +
    when(step === 2 || step === 3, house(site, 56, 0, 40, 30, 28)) +
    when(step === 3, house(site, -56, 0, 40, 30, 28)) +
    when(step >= 3, house(site, 0, -wall - 12, width * 0.56, 34 + step * 3, 40 + step * 3)) +
    when(step >= 6, m.crown(0, -wall - 46 - step * 3 - (age < 6 ? 54 : 34), 20)) +
    house(site, 0, 0, width, wall, 48 + step * 2, 24 + step) +
    when(step >= 5, flag(-88, 4, 86, accent), flag(82, 4, 86, accent)) +
    when(step < 3 && step > 1, m.crown(0, top - (age === 1 || age === 2 ? 12 : -4), 12))
  );
}

/** Type 2: storehouses. */
function stores(site: Site): string {
  const { step } = site;
  // The roof is 0.8 and the door 0.28 of the width, so one width sets the proportions: a silo 62
  // wide has a roof of 49.6.
  const silo = (x: number, y: number, width: number, height: number) =>
    site.m.wall(x, y, width, height) +
    site.m.roof(x, y - height, width, width * 0.8) +
    site.m.door(x, y, width * 0.28);
  // Silos at the back have a smaller y and are painted first. The front one moves from x = -12 to
  // the middle at step 3, when it gets a neighbour on each side. At step 4 it drops from 77 to 52
  // high, so the silo of 120 behind it stays in view, and from step 5 two smaller ones replace it.
  return (
    when(step >= 4, silo(0, -8, 54, 100 + step * 5)) +
    when(step >= 3, silo(-54, -4, 44, 58 + step * 6), silo(54, -4, 44, 58 + step * 6)) +
    when(step === 2, silo(44, -3, 44, 46)) +
    when(step < 5, silo(step < 3 ? -12 : 0, 0, 62, step === 4 ? 52 : 56 + step * 7)) +
    when(step >= 5, silo(-26, 0, 46, 52), silo(28, 0, 46, 52)) +
    when(step >= 6, site.m.crown(0, -172, 15))
  );
}

/**
 * Indexed by age. One entry colours both the crystals on the hill and the load of the cart, so the
 * two match.
 */
const ores = ['', '#b9b0a8', '#6fd3f5', '#e88a3a', '#9fb0c9', '#4a4458', '#ffcf3d', '#7d6bff', '#ff6a8a'];

/** Type 3: a mine in a hill, with a cart of ore. */
function mine(site: Site): string {
  const { m, age, step } = site;
  const { ground, trim } = ages[age];
  // Ages 2 and 7 take a fixed pale blue instead of the darkened ground. The same two ages turn the
  // white patch near the peak almost opaque further down, so keep both conditions alike.
  const rock = age === 2 || age === 7 ? '#9db4d6' : dark(ground, 0.3);
  // Half the width of the hill, from 68 at step 1 to 98 at step 6. Its height `peak` runs from 81
  // to 156. The outline, its shadow and the crystals are placed by fractions of these two, so they
  // stay on the slope as the hill grows.
  const half = 62 + step * 6;
  const peak = 66 + step * 15;
  // The foot is at the origin and the tip at -size, so the rotation tilts the crystal about the
  // point where it touches the rock. The second path whitens the left half as a lit face.
  const crystal = (x: number, y: number, size: number, turn: number) =>
    `<g transform="translate(${x} ${y}) rotate(${turn})">${path(`M0 ${-size}L${n(size * 0.36)} ${n(-size * 0.65)}V0H${n(-size * 0.36)}V${n(-size * 0.65)}Z`, linear([light(ores[age], 0.6), ores[age], dark(ores[age], 0.2)], -90))}${path(`M0 ${-size}L${n(-size * 0.36)} ${n(-size * 0.65)}V0H0Z`, '#ffffff', 'opacity=".28"')}</g>`;
  // The entrance keeps its size at each step; its arch rises to 58, which fits under the lowest
  // peak of 81. The frame's path is left open at the bottom so that its stroke doesn't cross the
  // floor. Rails and cart come last because they stand in front of the opening.
  return (
    path(
      `M${-half} 0Q${n(-half * 0.95)} ${n(-peak * 0.55)} ${n(-half * 0.5)} ${n(-peak * 0.68)}Q${n(-half * 0.3)} ${-peak} 2 ${-peak}Q${n(half * 0.34)} ${n(-peak * 0.96)} ${n(half * 0.5)} ${n(-peak * 0.62)}Q${n(half * 0.98)} ${n(-peak * 0.5)} ${half} 0Z`,
      linear([light(rock, 0.35), rock, dark(rock, 0.22)]),
    ) +
    path(
      `M${n(half * 0.05)} ${n(-peak * 0.98)}Q${n(half * 0.3)} ${n(-peak * 0.7)} ${n(half * 0.22)} ${n(-peak * 0.4)}L${n(half * 0.5)} ${n(-peak * 0.6)}Q${n(half * 0.34)} ${n(-peak * 0.95)} ${n(half * 0.05)} ${n(-peak * 0.98)}Z`,
      dark(rock, 0.3),
      'opacity=".4"',
    ) +
    path(
      `M${n(-half * 0.44)} ${n(-peak * 0.68)}Q${n(-half * 0.25)} ${n(-peak * 0.95)} 0 ${n(-peak * 0.96)}L${n(-half * 0.1)} ${n(-peak * 0.74)}Z`,
      '#ffffff',
      `opacity="${age === 2 || age === 7 ? 0.95 : 0.3}"`,
    ) +
    when(step >= 2, crystal(-half * 0.62, -peak * 0.42, 20 + step * 2, -22)) +
    when(
      step >= 3,
      crystal(half * 0.66, -peak * 0.42, 24 + step * 2, 24),
      crystal(half * 0.52, -peak * 0.46, 17 + step, 4),
    ) +
    when(step >= 4, house(site, 0, -peak * 0.78, 40, 26, 30)) +
    when(step >= 5, tower(site, -half * 0.72, 0, 30, 74, 30)) +
    when(step >= 6, m.crown(0, -peak * 0.78 - (age < 6 ? 55 : 46), 14)) +
    path('M-27 0V-34Q-27 -58 0 -58Q27 -58 27 -34V0Z', '#2b1733') +
    path(
      'M-27 0V-34Q-27 -58 0 -58Q27 -58 27 -34V0',
      'none',
      `stroke="${trim}" stroke-width="9" stroke-linejoin="round"`,
    ) +
    path(
      'M-30 -2V-34Q-30 -61 0 -61',
      'none',
      `stroke="${light(trim, 0.4)}" stroke-width="2.6" stroke-linecap="round"`,
    ) +
    when(step >= 3, house(site, half * 0.74, 3, 36, 24, 24)) +
    when(step >= 3, circle(0, -61, 7, radial(['#fffbd0', '#ffb52e']))) +
    line('M-10 0L-22 12M10 0L22 12M-15 5H15M-20 10H20', dark(trim, 0.35), 3.2) +
    cart(0, 6, ores[age])
  );
}

/**
 * The three lumps are painted before the body, which covers their lower halves, and the middle one
 * sits 4 higher to form a heap. The wheels reach 2 below y, so at y = 6 they touch 8, within the
 * rails that end at 12.
 */
function cart(x: number, y: number, load: string): string {
  return (
    [-9, 0, 9]
      .map((dx, i) =>
        circle(x + dx, y - 22 - (i === 1 ? 4 : 0), 7.5, radial([light(load, 0.6), load], 0.4, 0.3)),
      )
      .join('') +
    path(`M${x - 19} ${y - 21}H${x + 19}L${x + 14} ${y - 5}H${x - 14}Z`, linear(['#c9854b', '#8f5430'])) +
    rect(x - 20, y - 24, 40, 5, 2.5, '#e0a566') +
    [-9, 9].map((dx) => circle(x + dx, y - 3, 5, '#4a4458') + circle(x + dx, y - 3, 2, '#c9cfdc')).join('')
  );
}

/**
 * Three puffs drift up to the right and fade from .85 to .45. For size 8 their centres are offset
 * by (0, 0), (7.2, -8) and (18.4, -16).
 */
const smoke = (x: number, y: number, size: number) =>
  circle(x, y, size, '#ffffff', 'opacity=".85"') +
  circle(x + size * 0.9, y - size, size * 1.25, '#ffffff', 'opacity=".7"') +
  circle(x + size * 2.3, y - size * 2, size * 0.95, '#ffffff', 'opacity=".45"');

/** Type 4: workshops with chimneys. */
function works(site: Site): string {
  const { m, age, step } = site;
  const { trim, accent } = ages[age];
  // Narrows from 22 at the foot to 16 at the top. The smoke is painted first so that it seems to
  // rise from behind the rim.
  const chimney = (x: number, height: number) =>
    smoke(x, -height - 8, 8) +
    path(`M${x - 11} 0L${x - 8} ${-height}H${x + 8}L${x + 11} 0Z`, round(age >= 6 ? '#dfe5f0' : trim)) +
    rect(x - 11, -height - 4, 22, 9, 4, round(age >= 6 ? accent : light(trim, 0.3)));
  // The chimneys stand behind the houses. The crown's -88 is the top of the rear house's wall, 34
  // for its foot plus 54 for its height, so change these numbers together.
  return (
    chimney(-40, 92 + step * 5) +
    when(step >= 3, chimney(34, 100 + step * 6)) +
    when(step >= 5, chimney(68, 84 + step * 5)) +
    when(step >= 4, house(site, 0, -34, 58, 54, 36)) +
    when(step >= 6, m.crown(0, -88 - (age < 6 ? 38 : 28), 17)) +
    when(step >= 2, house(site, 50, 0, 50, 32 + step, 26)) +
    house(site, -16, 0, 80 + step * 2, 44 + step * 2, 32 + step, 28) +
    when(step >= 3, gear(54, -24, 12, '#ffc23a'))
  );
}

/** Type 5: the energy source of the age on a tower, such as a fire or a wind wheel. */
function power(site: Site): string {
  const { m, age, step } = site;
  const height = 52 + step * 9;
  // The line on which the device rests: 8 above the top of the wall in ages 1 and 2, where a flat
  // platform is drawn, and 12 above it later, where there is a roof.
  const y = -height - (age < 3 ? 8 : 12);
  // Common scale of the devices, from 26.6 at step 1 to 39.6 at step 6.
  const r = 24 + step * 2.6;
  // Spreads the blades evenly round the hub, each with its sail on one side of the spar. The whole
  // wheel is turned by 18 degrees so that with 3, 4 or 8 blades none stands exactly upright.
  const wheel = (blades: number, color: string) =>
    `<g transform="translate(0 ${n(y + 8)}) rotate(18)">${repeat(blades, (i) => `<g transform="rotate(${(i * 360) / blades})">${rect(-2, n(-r * 1.55), 4, n(r * 1.55), 2, '#8a5a34')}${rect(2, n(-r * 1.5), n(r * 0.42), n(r * 1.15), 3, linear([light(color, 0.55), color], -90))}</g>`)}${circle(0, 0, 8, '#ffc23a')}</g>`;
  const fire = icon('fire', 0, y + 14, r * 2);
  // The halo appends two hex digits of opacity to the colour, so `color` must be written as # and
  // six digits. A short or named colour would give an invalid value.
  const orb = (color: string) =>
    circle(
      0,
      n(y - r * 0.5),
      n(r * 1.25),
      radial([
        [0.4, `${color}88`],
        [1, `${color}00`],
      ]),
    ) +
    circle(0, n(y - r * 0.5), n(r * 0.82), radial(['#ffffff', color, dark(color, 0.25)], 0.38, 0.3, 0.8)) +
    ellipse(
      0,
      n(y - r * 0.5),
      n(r * 1.3),
      n(r * 0.34),
      'none',
      `stroke="${light(color, 0.55)}" stroke-width="4" transform="rotate(-14 0 ${n(y - r * 0.5)})"`,
    );
  // The devices for all ages are built and one is picked by index, so the order of this list is
  // the order of the ages. An age without an entry would put the word "undefined" into the markup.
  const device = [
    '',
    fire,
    rect(n(-r * 0.8), n(y + 4), n(r * 1.6), 12, 6, linear(['#c9854b', '#7a4630'])) + fire,
    wheel(8, '#39b39a'),
    wheel(4, '#fff1d6'),
    gear(0, y, r * 0.95, '#e9a63a') + gear(r * 1.1, y + r * 0.6, r * 0.5, '#c9744a'),
    wheel(3, '#dfeaf7'),
    orb('#35d8e0'),
    orb('#ff9a3c'),
  ][age];
  const panel = (x: number) =>
    `<g transform="translate(${x} -18) skewX(-14)">${rect(-22, -15, 44, 26, 3, '#ffffff')}${rect(-20, -13, 40, 22, 2, linear(['#5aa8ff', '#2750c8']))}${line('M-7 -13V9M6 -13V9M-20 -2H20', '#bfe0ff', 1.6)}</g>${line(`M${x} -8V0`, '#8b98ad', 4)}`;
  // Panels replace the small side houses from age 6.
  const side = (x: number) => (age >= 6 ? panel(x) : house(site, x, 0, 40, 28, 26));
  // The device is painted after the roof or platform and so stands in front of it. The platform of
  // ages 1 and 2 is 12 wider than the wall and overlaps its top by 5.
  return (
    when(step >= 4, tower(site, -62, -4, 28, 52 + step * 4, 26), tower(site, 62, -4, 28, 52 + step * 4, 26)) +
    m.wall(0, 0, 50 + step * 2, height) +
    m.window(0, -height * 0.58, 13) +
    m.door(0, 0, 22) +
    (age >= 3 ? m.roof(0, -height, 50 + step * 2, 30) : m.base(0, -height + 5, 62 + step * 2, 13)) +
    device +
    when(step >= 2, side(54)) +
    when(step >= 3, side(-54)) +
    when(
      step >= 6,
      circle(-82, -50, 7, radial(['#ffffff', '#ffe27a'])),
      circle(82, -50, 7, radial(['#ffffff', '#ffe27a'])),
    )
  );
}

/** Type 6: a council house with columns and flags. */
function council(site: Site): string {
  const { m, age, step } = site;
  const { accent, wall } = ages[age];
  const width = 96 + step * 7;
  // Gives 4, 5 or 6 columns, one more for every two steps. It must stay above 1, because the
  // spacing divides by count - 1.
  const count = 3 + Math.ceil(step / 2);
  const color = age <= 2 ? '#c98b54' : light(wall, 0.45);
  const columns = repeat(count, (i) => {
    // Spreads the columns from 12 inside one edge to 12 inside the other. At step 1, with width
    // 103 and 4 columns, they stand near -39.5, -13.2, 13.2 and 39.5.
    const x = n(-width / 2 + 12 + (i * (width - 24)) / (count - 1));
    return (
      rect(x - 6.5, -56, 13, 50, 4, round(color)) +
      rect(x - 9, -60, 18, 8, 3, light(color, 0.4)) +
      rect(x - 9, -10, 18, 7, 3, dark(color, 0.12))
    );
  });
  // The upper storey's foot at -72 lies 14 above the foot of the main roof, which is painted later
  // and overlaps it. Its own roof starts at -98 - step * 5, the foot plus the wall height of 26 +
  // step * 5, and the crown's -128 is that same sum at step 6.
  return (
    when(step >= 3, flag(-width / 2 - 8, -4, 92, accent), flag(width / 2 + 4, -4, 92, accent)) +
    when(step >= 5, tower(site, -44, -62, 26, 42, 30), tower(site, 44, -62, 26, 42, 30)) +
    when(
      step >= 2,
      m.wall(0, -72, 44 + step * 3, 26 + step * 5),
      m.window(0, -84, 14),
      m.roof(0, -98 - step * 5, 44 + step * 3, 36 + step * 2),
    ) +
    when(step >= 6, m.crown(0, -128 - (age < 6 ? 46 : 32), 19)) +
    rect(n(-width / 2 + 6), -58, width - 12, 54, 3, dark(wall, 0.5)) +
    m.door(0, -4, 24) +
    columns +
    m.roof(0, -58, width - 6, 27 + step * 2) +
    m.base(0, 0, width + 8, 9) +
    when(step >= 4, m.base(0, 8, width + 24, 9))
  );
}

/**
 * The white disc is 3 larger than the red one and leaves a rim. The arms span half the red disc's
 * width, so they stay clear of its edge.
 */
const cross = (x: number, y: number, r: number) =>
  circle(x, y, r + 3, '#ffffff') +
  circle(x, y, r, linear(['#ff8f80', '#ee3a3a'])) +
  line(
    `M${n(x - r * 0.5)} ${y}H${n(x + r * 0.5)}M${x} ${n(y - r * 0.5)}V${n(y + r * 0.5)}`,
    '#ffffff',
    r * 0.42,
  );

/** Type 7: a hospital with a herb garden. */
function hospital(site: Site): string {
  const { m, age, step } = site;
  const herbs = (x: number) =>
    rect(x - 20, -9, 40, 9, 4, '#9a6238') +
    [-12, 0, 12].map((dx) => circle(x + dx, -12, 7.5, radial(['#b6f078', '#3fae4a'], 0.4, 0.3))).join('') +
    [-12, 12].map((dx) => circle(x + dx, -16, 3, '#ff8fb0')).join('');
  const wall = 46 + step * 5;
  // The crown's offset of 60 is the tower's foot at 14 plus its height of 46. The cross hangs 14
  // below the top of the wall from age 6 and sits 12 above it, on the roof, in earlier ages. At
  // step 6 the wall is 76, which gives -62 or -88.
  return (
    when(step >= 3, house(site, -50, -3, 52, 38 + step * 4, 28), house(site, 50, -3, 52, 38 + step * 4, 28)) +
    when(step >= 5, tower(site, 0, -wall - 14, 44, 46, 40)) +
    when(step >= 6, m.crown(0, -wall - 60 - (age < 6 ? 42 : 28), 15)) +
    house(site, 0, 0, 72 + step * 3, wall, 42 + step * 2, 25) +
    cross(0, -wall + (age >= 6 ? 14 : -12), 11 + step * 0.8) +
    when(step >= 2, herbs(58)) +
    when(step >= 4, herbs(-58))
  );
}

/** Type 8: a fair with striped tents and a Ferris wheel. */
function fair(site: Site): string {
  const { age, step } = site;
  const { accent } = ages[age];
  const other = age === 1 || age === 2 ? '#ffe9c4' : '#ffffff';
  // `half` is half the width at the eaves and y is the ground. The sides come first, then the roof
  // with its scalloped hem hanging over them, then the opening and the flag.
  const tent = (x: number, y: number, half: number, height: number) => {
    // An odd number gives both outer stripes the same colour.
    const stripes = 7;
    const eave = y - height * 0.42;
    // Seam i of 0 to 7. Neighbouring stripes use the same rounded value for their common edge, so
    // no gap shows between them.
    const seamX = (i: number) => n(x - half + (i * half * 2) / stripes);
    let drawn = '';
    for (let i = 0; i < stripes; i++) {
      const color = i % 2 ? other : accent;
      // The third stripe is the lightest and the shade grows away from it, as if light came from
      // the left: 0.12 at the first stripe and 0.24 at the last, before the 0.1 that keeps the
      // sides darker than the roof.
      const shade = Math.abs(i - 2) * 0.06;
      drawn += path(
        `M${seamX(i)} ${n(eave)}H${seamX(i + 1)}L${n(x + (seamX(i + 1) - x) * 0.86)} ${y}H${n(x + (seamX(i) - x) * 0.86)}Z`,
        dark(color, shade + 0.1),
      );
    }
    for (let i = 0; i < stripes; i++) {
      // The colours are swapped against the sides, so a stripe changes colour at the eaves. Each
      // scallop spans exactly one stripe and dips 6.5, half the 13 of its control point.
      const color = i % 2 ? accent : other;
      drawn += path(
        `M${x} ${n(y - height)}Q${n(x + (seamX(i) - x) * 0.4)} ${n(eave - height * 0.14)} ${seamX(i)} ${n(eave)}q${n(half / stripes)} 13 ${n((half * 2) / stripes)} 0Q${n(x + (seamX(i + 1) - x) * 0.4)} ${n(eave - height * 0.14)} ${x} ${n(y - height)}Z`,
        dark(color, Math.abs(i - 2) * 0.05),
      );
    }
    return (
      drawn +
      path(
        `M${n(x - half * 0.24)} ${y}Q${n(x - half * 0.04)} ${n(y - height * 0.2)} ${x} ${n(eave + 10)}Q${n(x + half * 0.04)} ${n(y - height * 0.2)} ${n(x + half * 0.24)} ${y}Z`,
        '#4a1f3d',
      ) +
      flag(x, y - height + 2, 20, '#ffc23a')
    );
  };
  // The legs run down to y = 0 whatever the centre is, so y has to be negative and further from
  // the ground than r.
  const wheel = (x: number, y: number, r: number) =>
    line(`M${x} ${y}L${n(x - r * 0.6)} 0M${x} ${y}L${n(x + r * 0.6)} 0`, '#8b7aa8', 6) +
    circle(x, y, r, 'none', `stroke="${accent}" stroke-width="6"`) +
    circle(x, y, r - 8, 'none', `stroke="${light(accent, 0.5)}" stroke-width="3"`) +
    repeat(8, (i) => {
      const angle = (i * Math.PI) / 4;
      const [gx, gy] = [n(x + r * Math.cos(angle)), n(y + r * Math.sin(angle))];
      // The cabins are placed by angle but not rotated, so they hang upright. Four colours over
      // eight cabins give opposite ones the same colour.
      return (
        line(`M${x} ${y}L${gx} ${gy}`, '#d9cbe8', 2.6) +
        rect(gx - 7, gy - 2, 14, 12, 5, ['#ff6a5a', '#ffc23a', '#52c96a', '#4aa6ff'][i % 4])
      );
    }) +
    circle(x, y, 8, '#ffc23a');
  return (
    when(step >= 4, wheel(20, -98 - step * 3, 46 + step * 3)) +
    when(step >= 3, tent(-58, -3, 32, 66)) +
    when(step >= 5, tent(60, -3, 32, 66)) +
    when(step === 2 || step === 3, house(site, 58, -2, 38, 30, 24)) +
    tent(0, 0, 42 + step * 3, 82 + step * 4) +
    when(step >= 2, icon('balloon', -70, -48 - step * 4, 30)) +
    when(step >= 5, icon('balloon', 80, -74, 32, true), icon('party-popper', 76, 6, 28))
  );
}

/** Type 9: a school that gains storeys. */
function school(site: Site): string {
  const { m, age, step } = site;
  const storeys = 1 + Math.ceil(step / 2);
  // Foot of the storey being drawn. It climbs with each turn of the loop, and the crown uses the
  // value left at the end.
  let y = 0;
  let drawn = '';
  for (let i = 0; i < storeys; i++) {
    // Each storey is 19 narrower. At step 6 the widths are 96, 77, 58 and 39, so the upper two are
    // too narrow for side windows.
    const width = 84 + step * 2 - i * 19;
    const height = (i === 0 ? 36 : 18) + step;
    const last = i === storeys - 1;
    const storey =
      m.wall(0, y, width, height) +
      (i === 0 ? m.door(0, y, 25) : m.window(0, y - 7, 13)) +
      when(
        width > 60,
        m.window(-width / 2 + 14, y - height * 0.3, 11),
        m.window(width / 2 - 14, y - height * 0.3, 11),
      );
    const roof = last ? 34 + step * 2 : 18;
    y -= height;
    // Putting the new storey in front of the string paints it earlier, so the roof below overlaps
    // its foot. The wall was drawn from the old y; the roof needs the new one, which is the wall's
    // top.
    drawn = storey + m.roof(0, y, width, roof) + drawn;
    // The next storey stands in the roof of this one.
    y -= age >= 6 ? 8 : last ? roof : 11;
  }
  // Up to age 5 the last turn of the loop adds the full roof, so y is the tip of the building. At
  // step 6 that is -193 and the crown goes to -190. From age 6 the loop ends at -146 and the crown
  // goes to -162.
  return (
    when(step >= 4, tower(site, -62, -2, 34, 54 + step * 3, 34), tower(site, 62, -2, 34, 54 + step * 3, 34)) +
    when(step >= 6, m.crown(0, y - (age >= 6 ? 16 : -3), 17)) +
    drawn +
    when(step >= 2, icon('books', 56, 6, 30)) +
    when(step >= 3, icon(age >= 5 ? 'telescope' : 'scroll', -58, 6, 30))
  );
}

/** By type of building, from 1. */
export const plans = [hall, hall, stores, mine, works, power, council, hospital, fair, school];
