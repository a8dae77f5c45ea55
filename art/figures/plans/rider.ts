/** Sits a person on a beast, a bird or a machine: both move, and the person strikes. */
import { keysOf, type Motion, wave } from '../motion';
import type { Part, Rig } from '../rig';
import { put } from '../shapes';
import { type Human, human } from './human';

export interface Seat {
  /** Part of the mount that carries the rider. */
  on: string;
  at: [number, number];
  /** Size of the rider against a man on foot. */
  size: number;
  /** Order among the parts of the mount. */
  z?: number;
  /** Shows the near leg astride. */
  leg?: boolean;
}

const shrink = (art: Part['art'], size: number): Part['art'] =>
  Array.isArray(art) ? art.map((a) => a && put(a, 0, 0, 0, size)) : art && put(art, 0, 0, 0, size);

export function ride(mount: Rig, rider: Human, { on, at, size, z = 0, leg = true }: Seat): Rig {
  const man = human(rider);
  const left = ['ground', 'hip', 'farLeg', ...(leg ? [] : ['nearLeg'])];
  const parts = man.parts
    .filter((part) => !left.includes(part.name))
    .map((part): Part => {
      const seated = part.on === 'hip';
      return {
        ...part,
        on: seated ? on : part.on,
        x: (part.x ?? 0) * size + (seated ? at[0] - (part.name === 'nearLeg' ? 6 * size : 0) : 0),
        y: (part.y ?? 0) * size + (seated ? at[1] : 0),
        angle: part.name === 'nearLeg' ? -24 : part.angle,
        art: shrink(part.art, size),
        z: (part.z ?? 0) / 10 + z,
      };
    });
  const shown = new Set(parts.map((part) => part.name));
  const both = (name: string): Motion => {
    const below = mount.motions[name]!;
    const above = man.motions[name]!;
    const moves = { ...below.moves };
    for (const [part, curves] of Object.entries(above.moves)) {
      if (!shown.has(part) || part === 'nearLeg') continue;
      const { x, y, ...rest } = curves;
      const small = (curve: typeof x) =>
        curve && keysOf(curve).map(([t, v, way]): [number, number, typeof way] => [t, v * size, way]);
      moves[part] = { ...rest, ...(x && { x: small(x) }), ...(y && { y: small(y) }) };
    }
    return { duration: below.duration, moves, events: below.events };
  };
  const sway = mount.motions.move!.duration;
  return {
    scale: mount.scale,
    parts: [...mount.parts, ...parts],
    motions: {
      idle: both('idle'),
      move: {
        ...mount.motions.move!,
        moves: {
          ...mount.motions.move!.moves,
          torso: { angle: wave(sway / 2, 4, 0.3, 2, sway), scaleY: wave(sway / 2, 0.04, 0.2, 1, sway) },
          head: { angle: wave(sway / 2, 5, 0.45, -2, sway) },
          strong: { angle: wave(sway / 2, 6, 0.4, 0, sway) },
          weak: { angle: wave(sway / 2, 6, 0.4, 0, sway) },
        },
      },
      attack: {
        ...both('attack'),
        events: man.motions.attack!.events,
        duration: man.motions.attack!.duration,
      },
      death: both('death'),
    },
  };
}
