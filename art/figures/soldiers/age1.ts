/*
 * Assembles its figures once, when the module loads: SVG strings are joined into heads and bodies,
 * handed with arms, legs and weapons to human or ride, and the finished rigs are exported by name.
 * In a joined string later pieces paint over earlier ones, so the order of the + terms is the
 * stacking order.
 */
import { line, path } from '../../kit';
import { pterosaur } from '../animals';
import { slingshot, spear } from '../arms';
import { arm, hair, leg, pelt, skins, skullOf } from '../people';
import { flyer } from '../plans/flyer';
import { human } from '../plans/human';
import { ride } from '../plans/rider';
import type { Rig } from '../rig';
import { puff, put } from '../shapes';
import { barbarian } from './barbarians';

const band = (color: string) => puff(line('M-20 -27Q-2 -33 19 -26', color, 4.6), 0.6);
const leaf = (color: string) =>
  puff(
    path('M10 -30Q4 -48 20 -60Q30 -44 16 -29Z', color) +
      line('M13 -31Q14 -44 19 -53M14 -40L10 -45M14.6 -40L20 -44', '#3f8a3a', 1.5),
  );

const [slack, drawn] = slingshot();
const slinger = human({
  head: skullOf(skins.fair) + leaf('#a4e05a') + hair('mohawk', '#e2562b') + band('#3fa66b'),
  face: { skin: skins.fair, brow: '#a63c1c' },
  body: pelt(skins.fair, '#58b368'),
  arm: arm(skins.fair),
  leg: leg(skins.fair, '#8a5a3a'),
  weapon: slack,
  attackWeapon: drawn,
  attack: 'draw',
});

/**
 * Keys written after the spread replace the animal's own values in a new object, so the shared
 * pterosaur stays unchanged. The spear is enlarged 1.35 times beforehand; together with the
 * rider's size of 0.66 that comes to about 0.89.
 */
const catcher = ride(
  flyer({ ...pterosaur, height: 34, headAt: [-25, 5], wingAt: [15, 5], legsAt: [18, -5] }),
  {
    head: skullOf(skins.brown) + hair('knot', '#3b2430') + band('#ffc43a'),
    face: { skin: skins.brown, brow: '#2c1a22' },
    body: pelt(skins.brown, '#e8604c'),
    arm: arm(skins.brown),
    leg: leg(skins.brown, '#8a5a3a'),
    weapon: put(spear('#dfe6f2', 30, 16), 0, 0, 0, 1.35),
    attack: 'throw',
  },
  { on: 'body', at: [-3, 8], size: 0.66, z: 1 },
);

export default {
  yuanshirenzhanshi: barbarian,
  manhuangdangongshou: slinger,
  yilongbushou: catcher,
} as Record<string, Rig>;
