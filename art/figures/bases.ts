/**
 * The bases of a battle. The origin is the foot of the front wall, and attackers stand to its right. There is a skin for
 * each side. "idle", "damaged" and "ruined" are states. "hurt" shakes the base, and "fall" turns it into rubble.
 */
import * as fort from '../buildings/fort';
import { dark, ellipse, filter } from '../kit';
import { type Key, type Motion, type Moves, together, wave } from './motion';
import type { Part, Rig } from './rig';
import { blob, puff } from './shapes';

const loopTime = 2.4;

/**
 * All forts share this layout and these motions. The plan only changes how the pieces are drawn.
 * Everything that shakes hangs on `all`, while the shadow and the rubble stay still on the ground.
 */
function base(plan: fort.Fort): Rig {
  // Turns the hue of a drawing if the plan asks for it. Flags and banners don't go through here,
  // so the colours of a side stay the same on every fort.
  const recolored = (drawing: string) =>
    plan.hue
      ? `<g filter="${filter(`<feColorMatrix type="hueRotate" values="${plan.hue}"/>`, 0)}">${drawing}</g>`
      : drawing;
  const perSide = (draw: (side: fort.Side) => string) =>
    Object.fromEntries(fort.sides.map((side) => [side, draw(side)]));
  // A wall and its cracks. The cracks have three looks: none, light and heavy. They hang on the
  // wall, so they lean and sink with it.
  const wall = (name: string, x: number, art: string, width: number, height: number, z: number): Part[] => [
    { name, on: 'all', x, art: recolored(art), z },
    {
      name: `${name}_cracks`,
      on: name,
      art: ['', fort.cracks(width, height, false), fort.cracks(width, height, true)],
      z,
    },
  ];
  const heap = puff(
    blob(
      '-128 4, -110 -14, -84 -12, -62 -30, -34 -20, -12 -34, 22 -22, 44 -28, 74 -10, 104 -14, 126 4, 0 12',
      dark(plan.color, 0.16),
      0.2,
    ),
    2,
  );
  // The z values put the turret behind the keep, and the keep behind the gate. A top has to sit at
  // the height given to its wall: 112, 176 and 92. Changing one means changing the other.
  const parts: Part[] = [
    { name: 'ground', x: -118, art: ellipse(0, 4, 150, 20, '#2a1440', 'opacity=".26"'), z: -9, sharpness: 1 },
    { name: 'all' },
    { name: 'heap', x: -118, art: ['', heap], z: 9 },
    { name: 'footing', on: 'all', x: -118, art: recolored(fort.footing(plan)), z: -5 },
    ...wall('turret', -216, fort.turret(plan), fort.turretWidth, 112, -4),
    {
      name: 'turret_top',
      on: 'turret',
      y: 112,
      art: recolored(fort.top(plan, fort.turretWidth, 52)),
      z: -3.5,
    },
    ...wall('keep', -136, fort.keep(plan), fort.keepWidth, 176, -3),
    { name: 'pole', on: 'keep', y: 236, art: fort.pole, z: -2.7 },
    { name: 'flag', on: 'pole', y: 46, artOf: perSide(fort.flag), z: -2.6 },
    { name: 'keep_top', on: 'keep', y: 176, art: recolored(fort.top(plan, fort.keepWidth, 74)), z: -2.5 },
    ...wall('gate', -52, fort.gatehouse(plan), fort.gateWidth, 92, 0),
    { name: 'gate_top', on: 'gate', y: 92, art: recolored(fort.top(plan, fort.gateWidth, 50)), z: 1 },
    { name: 'banner', on: 'gate', y: 92, artOf: perSide(fort.banner), z: 2 },
  ];
  const wind: Moves = {
    flag: {
      angle: wave(loopTime / 2, 5, 0, 0, loopTime),
      scaleX: wave(loopTime / 2, 0.09, 0.2, 1, loopTime),
      scaleY: wave(loopTime / 2, 0.05, 0.4, 1, loopTime),
    },
    banner: { angle: wave(loopTime, 2) },
  };
  // Chooses the cracks of all three walls at once: 1 for light, 2 for heavy.
  const broken = (look: number): Moves =>
    Object.fromEntries(
      ['turret', 'keep', 'gate'].map((wall) => [`${wall}_cracks`, { look: [[0, look, 'hold']] as Key[] }]),
    );
  const damaged = together(wind, broken(1), { keep_top: { angle: '0 3' }, pole: { angle: '0 7' } });
  // Moves of a carried part add to those of its carrier: the turret leans by 4 and its top by -16,
  // so the top ends at -12. The pole stands on the keep and not on the keep's top, so it needs a
  // lean of its own.
  const ruined = together(wind, broken(2), {
    keep_top: { angle: '0 11', y: '0 -10', x: '0 -6' },
    pole: { angle: '0 24', y: '0 -8' },
    turret_top: { angle: '0 -16', y: '0 -8' },
    turret: { angle: '0 4' },
    gate_top: { angle: '0 -4' },
  });
  const state = (moves: Moves): Motion => ({ duration: loopTime, moves });
  // A wall waits, then leans and sinks until 1.1 seconds. It starts to fade 0.5 seconds after it
  // begins to move, so `delay` must stay below 0.6 to keep the keys in order.
  const sink = (delay: number, lean: number, depth: number): Moves[string] => ({
    angle: `0 0, ${delay} 0, 1.1 ${lean} in`,
    y: `0 0, ${delay} 0, 1.1 ${-depth} in`,
    alpha: `0 1, ${delay + 0.5} 1, 1.1 0`,
  });
  // In "fall", the rubble appears at 0.5 seconds and reaches full height at 1.2, so it already
  // covers the place where the walls vanish at 1.1.
  return {
    skins: fort.sides,
    parts,
    motions: {
      idle: state(wind),
      damaged: state(damaged),
      ruined: state(ruined),
      hurt: {
        duration: 0.26,
        moves: {
          all: { x: '0 0, .04 -5 out, .1 3, .17 -1.5, .26 0', scaleY: '0 1, .05 .985 out, .26 1 over' },
        },
      },
      fall: {
        duration: 1.4,
        moves: together(broken(2), {
          keep: sink(0.1, 14, 120),
          turret: sink(0, 30, 80),
          gate: sink(0.2, -10, 70),
          footing: { alpha: '0 1, 1 1, 1.1 0' },
          heap: {
            look: '0 -1 hold, .5 1 hold',
            scaleY: '0 0, .5 0, 1.2 1 over',
            scaleX: '0 .7, .5 .7, 1.2 1 out',
          },
        }),
      },
    },
  };
}

export const bases: Record<string, Rig> = Object.fromEntries(
  Object.entries(fort.forts).map(([number, plan]) => [`base${number}`, base(plan)]),
);
