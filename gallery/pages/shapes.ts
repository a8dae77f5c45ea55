/*
 * Puts the drawing features of the engine into one still picture: outlined, wrapped and turned
 * texts, filled shapes, a mask, and one sprite picture drawn in five ways. The whole tree is built
 * at once, without models or loading, so it relies on pictures that are already registered.
 */
import { node, use } from '../../src/engine/build';
import { Graphics } from '../../src/engine/components/graphics';
import { Label } from '../../src/engine/components/label';
import { Mask } from '../../src/engine/components/mask';
import { Sprite } from '../../src/engine/components/sprite';
import { frames } from '../../src/engine/frames';
import type { Page } from '../page';

/** Texts, shapes, masks and all kinds of sprites. */
const shapes: Page = () => {
  // The first picture found will do, as the variants below only have to share the same one.
  const picture = frames.paths().find((path) => path.startsWith('images/')) ?? '';
  // The options are laid over the same frame, so the sprites differ in nothing else. They stand
  // 130 apart, from x = -260 to 260.
  const kinds = [
    {},
    { grey: true },
    { type: 'tiled' },
    { type: 'filled', fillRange: 0.6 },
    { type: 'filled', fillType: 'radial', fillStart: 0.25, fillRange: -0.7 },
  ] as Partial<Sprite>[];
  // The circles have a radius of 90, while the mask reaches just 60 up and down, so its cut edges
  // can be seen.
  return node(
    'shapes',
    {},
    node('back', {}, use(Graphics).rect(-340, -600, 680, 1200, { fill: 0xfff4d8, radius: 40 })),
    node(
      'title',
      { y: 500, color: 0xffffff },
      use(Label, { text: '石器时代 Stone Age 12345', fontSize: 48, outlineWidth: 5, outlineColor: 0x7a3b12 }),
    ),
    node('small', { y: 430, color: 0x7a3b12 }, use(Label, { text: '带领你的部落走向火星', fontSize: 24 })),
    kinds.map((kind, i) =>
      node(
        `sprite${i}`,
        { x: -260 + i * 130, y: 300, w: 120, h: 120 },
        use(Sprite, { frame: picture, ...kind }),
      ),
    ),
    node(
      'masked',
      { y: 100, w: 300, h: 120 },
      use(Mask, { radius: 40 }),
      node(
        'dots',
        {},
        use(Graphics)
          .circle(-100, 0, 90, { fill: 0xe94f37 })
          .circle(60, 20, 90, { fill: 0x3f88c5, stroke: 0xffffff, strokeWidth: 8 }),
      ),
    ),
    node(
      'wrapped',
      { y: -150, w: 400, h: 200, color: 0x333333 },
      use(Label, {
        text: '很久很久以前，有一群猛犸象猎人住在冰河边上。They built a fire, and then everything changed.',
        fontSize: 30,
        overflow: 'shrink',
        wrap: true,
        align: 'left',
      }),
    ),
    node(
      'turned',
      { y: -400, angle: 20, opacity: 128, color: 0x227744 },
      use(Label, { text: '逆时针二十度', fontSize: 40 }),
    ),
  );
};
export default shapes;
