/** Puts a person on an animal. Both move, and the attack is the person's. */
import { keysOf, type Motion, wave } from '../motion';
import type { Part, Rig } from '../rig';
import { put } from '../shapes';
import { type Human, human } from './human';

export interface Seat {
  /** Name of the mount's part that carries the rider. */
  on: string;
  /**
   * Position of the rider's hip in the mount's own units. It isn't multiplied by `size`.
   */
  at: [number, number];
  /** Scale of the rider. 1 is the size of a soldier on foot. */
  size: number;
  /** Drawing order among the parts of the mount. */
  z?: number;
  /** Shows the near leg. Default: true. */
  leg?: boolean;
}

/**
 * Empty looks stay empty and keep their place in the array, so the `look` curves of the rider
 * still select the right picture.
 */
const shrink = (art: Part['art'], size: number): Part['art'] =>
  Array.isArray(art) ? art.map((a) => a && put(a, 0, 0, 0, size)) : art && put(art, 0, 0, 0, size);

export function ride(mount: Rig, rider: Human, { on, at, size, z = 0, leg = true }: Seat): Rig {
  const man = human(rider);
  const omittedParts = ['ground', 'hip', 'farLeg', ...(leg ? [] : ['nearLeg'])];
  // The hip is dropped, so the parts that hung on it, the torso and the near leg, are attached to
  // the mount instead. Dividing z by 10 squeezes the rider's layers from -5 to 6 into -0.5 to 0.6
  // around the seat's `z`, which keeps the rider together between mount parts with whole numbers.
  const parts = man.parts
    .filter((part) => !omittedParts.includes(part.name))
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
  // Merges the motions of the same name. If both have a part of the same name, the rider's curves
  // win. The near leg is skipped so that it keeps its seated angle of -24.
  const both = (name: string): Motion => {
    const mountMotion = mount.motions[name]!;
    const riderMotion = man.motions[name]!;
    const moves = { ...mountMotion.moves };
    for (const [part, curves] of Object.entries(riderMotion.moves)) {
      if (!shown.has(part) || part === 'nearLeg') continue;
      // Only x and y are distances and must shrink with the rider. Angles, scales and looks stay
      // as they are.
      const { x, y, ...rest } = curves;
      const small = (curve: typeof x) =>
        curve && keysOf(curve).map(([t, v, ease]): [number, number, typeof ease] => [t, v * size, ease]);
      moves[part] = { ...rest, ...(x && { x: small(x) }), ...(y && { y: small(y) }) };
    }
    return { duration: mountMotion.duration, moves, events: mountMotion.events };
  };
  // The rider's own walk isn't used for "move". The upper body sways with half the mount's
  // duration instead, so it stays in step with any mount.
  const duration = mount.motions.move!.duration;
  // The attack takes its duration and hit event from the rider, overriding those of the mount that
  // `both` returns. The other motions keep the mount's timing.
  return {
    scale: mount.scale,
    parts: [...mount.parts, ...parts],
    motions: {
      idle: both('idle'),
      move: {
        ...mount.motions.move!,
        moves: {
          ...mount.motions.move!.moves,
          torso: {
            angle: wave(duration / 2, 4, 0.3, 2, duration),
            scaleY: wave(duration / 2, 0.04, 0.2, 1, duration),
          },
          head: { angle: wave(duration / 2, 5, 0.45, -2, duration) },
          strong: { angle: wave(duration / 2, 6, 0.4, 0, duration) },
          weak: { angle: wave(duration / 2, 6, 0.4, 0, duration) },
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
