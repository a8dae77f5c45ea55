/** Machines on wheels, on tracks or in the air. */
import { type Motion, type Moves, vanishScale, wave } from '../motion';
import type { Part, Rig } from '../rig';
import { groundShadow } from './human';

/**
 * Data for one machine, which `machine` turns into a rig. A `gun` needs `gunAt` and a `top` needs
 * `topAt`, because both are read with a non-null assertion and a missing one throws. `flashAt` may
 * be left out and then means [0, 0].
 */
export interface Machine {
  /** The joint is in the middle of the hull. */
  body: string;
  height: number;
  /**
   * Leaves out the ground shadow and selects the hovering motions and the crash in place of
   * driving and the wreck.
   */
  flies?: boolean;
  wheel?: string;
  /** Positions of the wheels, measured from the ground below the middle of the machine. */
  wheelsAt?: [number, number][];
  /** Rotor blades, seen from the side. Their width changes, which looks like turning. */
  rotor?: string;
  /**
   * Measured from the joint of the hull, unlike `wheelsAt`, because the rotors hang on the body
   * and move with it.
   */
  rotorsAt?: [number, number][];
  /** A barrel or a ram. Points to the left. */
  gun?: string;
  gunAt?: [number, number];
  /**
   * Puts the gun at z -1, behind the hull at 0, instead of at 1 in front of it.
   */
  gunBehind?: boolean;
  /** A muzzle flash. Drawn upwards, and turned to the left by `machine`. */
  flash?: string;
  flashAt?: [number, number];
  /** An aerial or flag on the top. It sways. */
  top?: string;
  topAt?: [number, number];
  attack: 'shoot' | 'ram';
  scale?: number;
  shadow?: number;
}

export function machine(m: Machine): Rig {
  const parts: Part[] = [{ name: 'body', y: m.height, art: m.body, z: 0 }];
  if (!m.flies) parts.push({ name: 'ground', art: groundShadow(m.shadow ?? 44), z: -9 });
  // Wheels have no parent, so they stay on the ground while the body bobs. This also means that a
  // motion which shifts the body, such as `ram`, has to move the wheels itself. The names matter:
  // `spin` looks for the prefix, and `ram` and `wreck` hold curves for `wheel0` to `wheel3`.
  m.wheelsAt?.forEach(([x, y], i) => {
    parts.push({ name: `wheel${i}`, x, y, art: m.wheel, z: 2 });
  });
  m.rotorsAt?.forEach(([x, y], i) => {
    parts.push({ name: `rotor${i}`, on: 'body', x, y, art: m.rotor, z: 3 });
  });
  if (m.gun)
    parts.push({
      name: 'gun',
      on: 'body',
      x: m.gunAt![0],
      y: m.gunAt![1],
      art: m.gun,
      z: m.gunBehind ? -1 : 1,
    });
  // The art has two looks: 0 is empty and 1 is the flash. The `look` curves of `shoot` and `ram`
  // switch to 1 around the hit. With a gun, `flashAt` is measured from the gun's joint, so the
  // flash follows the recoil.
  if (m.flash) {
    const [x, y] = m.flashAt ?? [0, 0];
    parts.push({ name: 'flash', on: m.gun ? 'gun' : 'body', x, y, angle: 90, art: ['', m.flash], z: 5 });
  }
  if (m.top) parts.push({ name: 'top', on: 'body', x: m.topAt![0], y: m.topAt![1], art: m.top, z: -2 });
  // The keys become the names of the animations, and `spin` compares them with "move" and
  // "attack".
  const motions = {
    idle: m.flies ? hover(2) : hum,
    move: m.flies ? hover(7) : drive,
    attack: m.attack === 'shoot' ? shoot : ram,
    death: m.flies ? crash : wreck,
  };
  return {
    parts,
    scale: m.scale,
    motions: Object.fromEntries(
      Object.entries(motions).map(([name, motion]) => {
        // Curves of the motion replace those from `spin` for the same part as a whole; they aren't
        // merged. The filter below then drops curves for parts that this machine lacks, since the
        // motions are shared by machines with and without a gun, top or flash.
        const moves = { ...spin(parts, name, motion.duration), ...motion.moves };
        return [
          name,
          {
            ...motion,
            moves: Object.fromEntries(
              Object.entries(moves).filter(([part]) => parts.some((p) => p.name === part)),
            ),
          },
        ];
      }),
    ),
  };
}

/** Turns the rotors, except in an attack, and the wheels while the machine drives. */
function spin(parts: Part[], motion: string, duration: number): Moves {
  const moves: Moves = {};
  for (const { name } of parts) {
    if (name.startsWith('rotor') && motion !== 'attack')
      moves[name] = { scaleX: wave(0.16, 0.42, 0, 0.6, duration) };
    // One full turn per loop, so the last angle looks like the first and the repeat has no jump.
    if (name.startsWith('wheel') && motion === 'move')
      moves[name] = {
        angle: `0 0, ${duration} 360 linear`,
      };
  }
  return moves;
}

const hum: Motion = {
  duration: 1.2,
  moves: {
    body: { y: wave(0.3, 0.5, 0, 0, 1.2), angle: wave(1.2, 0.6), scaleY: wave(0.6, 0.012, 0, 1, 1.2) },
    gun: { angle: wave(1.2, 2, 0.2) },
    top: { angle: wave(0.6, 4, 0.2, 0, 1.2) },
  },
};
const drive: Motion = {
  duration: 0.9,
  moves: {
    body: { y: wave(0.45, 1.5, 0, 0.6, 0.9), angle: wave(0.9, 1.8) },
    gun: { angle: wave(0.45, 3, 0.2, 0, 0.9) },
    top: { angle: wave(0.45, 9, 0.3, -8, 0.9) },
  },
};
/**
 * `lean` tilts the hull, 2 when idle and 7 when moving. The top gets the opposite sign, which
 * works against the tilt it takes from the hull.
 */
const hover = (lean: number): Motion => ({
  duration: 2.4,
  moves: {
    body: { y: wave(1.2, 3.4, 0, 0, 2.4), angle: wave(2.4, 2.2, 0.1, lean) },
    gun: { angle: wave(1.2, 4, 0.2, 0, 2.4) },
    top: { angle: wave(0.6, 6, 0.2, -lean, 2.4) },
  },
});
/**
 * The gun hangs on the body, so its recoil of 9 at .31 adds to that of the hull, which peaks at
 * .33. The flash appears at .27, just before the hit event at .28.
 */
const shoot: Motion = {
  duration: 0.62,
  events: { hit: 0.28 },
  moves: {
    body: {
      x: '0 0, .2 -2 out, .33 7 out, .62 0',
      angle: '0 0, .2 3 out, .33 -7 out, .46 2, .62 0',
    },
    gun: {
      x: '0 0, .27 0, .31 9 out, .5 0 over',
    },
    flash: {
      look: '0 0, .27 1 hold, .42 0 hold',
      scaleX: '0 .4, .27 .5, .32 1.2 out, .42 .6',
      scaleY: '0 .4, .27 .5, .32 1.3 out, .42 .6',
    },
    top: {
      angle: '0 0, .33 -20 out, .62 0 over',
    },
  },
};
/**
 * Negative x is forward, as machines face left. The hit event at .36 falls on the furthest point,
 * -17. The wheels repeat the hull's 11 and -17 at the same times to stay under it, and they roll
 * back by 70 degrees before they roll forward.
 */
const ram: Motion = {
  duration: 0.74,
  events: { hit: 0.36 },
  moves: {
    body: {
      x: '0 0, .22 11 out, .36 -17 in, .44 -12 out, .74 0',
      angle: '0 0, .22 -6 out, .36 5 in, .44 -3, .74 0',
      scaleX: '0 1, .22 .94 out, .33 1.06 in, .38 .92, .74 1 over',
    },
    gun: {
      x: '0 0, .22 6 out, .36 -9 in, .74 0',
      angle: '0 0, .22 -14 out, .36 12 in, .74 0',
    },
    top: {
      angle: '0 0, .22 14, .4 -25, .74 0 over',
    },
    flash: {
      look: '0 0, .34 1 hold, .5 0 hold',
      scaleX: '0 .4, .34 .5, .4 1.1 out, .5 .6',
      scaleY: '0 .4, .34 .5, .4 1.1 out, .5 .6',
    },
    ...Object.fromEntries(
      [0, 1, 2, 3].map((i) => [
        `wheel${i}`,
        {
          x: '0 0, .22 11 out, .36 -17 in, .74 0',
          angle: '0 0, .22 -70 out, .36 110 in, .74 0',
        },
      ]),
    ),
  } as Moves,
};
/**
 * The wheels fly apart: `(i - 1.2) * 16` sends wheel 0 to -19.2 and wheel 3 to 28.8. Their angles
 * have the opposite sign, 180 and -270, so that each rolls the way it travels. They need their own
 * `vanishScale` because they aren't attached to the body.
 */
const wreck: Motion = {
  duration: 1,
  moves: {
    body: {
      y: '0 0, .16 14 out, .4 -6 in, .5 -3 out, .6 -7 in',
      angle: '0 0, .16 -12 out, .42 9 in, .6 7',
      scaleX: vanishScale,
      scaleY: vanishScale,
    },
    ground: {
      alpha: '0 1, .7 1, 1 0',
    },
    gun: {
      angle: '0 0, .16 -20 out, .42 28 in, .56 20',
    },
    top: {
      angle: '0 0, .2 40 out, .5 -50',
    },
    ...Object.fromEntries(
      [0, 1, 2, 3].map((i) => [
        `wheel${i}`,
        {
          x: `0 0, .9 ${(i - 1.2) * 16} out`,
          y: `0 0, .2 ${10 + i * 3} out, .44 0 in, .54 4 out, .66 0 in`,
          angle: `0 0, .9 ${(1.2 - i) * 150} out`,
          scaleX: vanishScale,
          scaleY: vanishScale,
        },
      ]),
    ),
  } as Moves,
};
/**
 * Has no curve for the ground, because flying machines get no shadow. Rotors keep turning during
 * the fall, since `spin` skips them only in an attack.
 */
const crash: Motion = {
  duration: 1,
  moves: {
    body: {
      x: '0 0, 1 -14',
      y: '0 0, .16 9 out, 1 -115 in',
      angle: '0 0, .16 -14 out, 1 75 in',
      scaleX: vanishScale,
      scaleY: vanishScale,
    },
    gun: {
      angle: '0 0, .3 30, .7 -20',
    },
    top: {
      angle: '0 0, .3 50, .7 -40',
    },
  },
};
