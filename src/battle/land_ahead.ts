import { LocalSoldierPackage } from '../army/local_soldier';
import { sAgeConfig } from '../data/age_config';
import { sAvatarConfig } from '../data/avatar_config';
import { sSoldierConfig } from '../data/soldier_config';
import { assets, FigureAsset } from '../engine/assets';
import { node, use } from '../engine/build';
import { Component } from '../engine/component';
import { Graphics } from '../engine/components/graphics';
import type { FigureData } from '../engine/figure/figure_data';
import type { Node } from '../engine/node';
import { tween } from '../engine/tween';
import { sGGame } from '../framework/g_game';
import { pickRandom } from '../framework/pick_random';
import type { PlaceAhead } from '../platform/owners';
import { areFetched, picturesOfFigures, whenFetched } from '../ui/fetch_pictures';
import { sGNode } from '../ui/g_node';
import { nameOf } from './moving_figure';

/** Colours of the placeholder, by the name of the background. */
const colors: Record<string, [sky: number, far: number, near: number, lane: number, ground: number]> = {
  age1: [0xc2e8eb, 0xb0d7c3, 0x9fd68f, 0xdfdc9e, 0x8ec74d],
  age2: [0xcee5f6, 0xccdeec, 0xe7f5fd, 0xdae7f4, 0xd9e8f3],
  age3: [0xffdfa4, 0xe8d8a9, 0xf2d090, 0xf3dca9, 0xe4c177],
  age4: [0xcfe9e3, 0xd4e1cd, 0xa7d88c, 0xd8d99f, 0x6fb951],
  age5: [0xf6d6bb, 0xe9c8a8, 0xcdcc92, 0xe5d7a5, 0xa5b26b],
  age6: [0xb4e0f7, 0xc8e3db, 0xa9d9a0, 0xdddca5, 0x85c26b],
  age7: [0x85afdb, 0xa4d4f3, 0xc1e3fa, 0xdae7f4, 0xc8def3],
  age8: [0x8360c3, 0xae93e5, 0xecccea, 0xdacff4, 0x8672c1],
  age9: [0x834442, 0xa14f3e, 0x643144, 0xd5a493, 0x663242],
  age10: [0x384f88, 0x7091cd, 0x45538b, 0xa8b8df, 0x4c5893],
  age11: [0xcb9590, 0xe9bd92, 0xed966a, 0xf3b48c, 0xd9764e],
  age12: [0x78b4e5, 0xd6ac87, 0xe3b579, 0xf6deb1, 0xc7975f],
  age13: [0x6f2f64, 0xc3554e, 0xd8745b, 0xf4c8a9, 0x9c4359],
};

/** Width of the background picture, which repeats. */
const width = 1440;
/** Speed at which the land moves past the runner, in units per second. */
const speed = 150;

/** The battle's land for the loading screen. Until its picture is loaded, simple hills are shown. */
export function landAhead(age: number): PlaceAhead {
  const { battleBackground } = sAgeConfig.getEntry(age)!;
  const land = node(
    'land',
    { scale: 1.6 },
    sketch(nameOf(battleBackground)),
    use(PassingLand, { battleBackground }),
  );
  return { land, runner: findRunner(age) };
}

/** Simple hills in the colours of the land. */
function sketch(name: string): Graphics {
  const [sky, far, near, lane, ground] = colors[name]!;
  const bar = (top: number, height: number, fill: number) =>
    ({ kind: 'rect', x: -width, y: top - height, width: width * 2, height, fill }) as const;
  const hills = (y: number, radiusX: number, radiusY: number, fill: number) =>
    [-2, -1, 0, 1, 2].map(
      (i) => ({ kind: 'ellipse', x: (i + 0.3) * radiusX * 1.4, y, radiusX, radiusY, fill }) as const,
    );
  const shapes = [
    bar(900, 800, sky),
    ...hills(120, 330, 210, far),
    ...hills(90, 260, 90, near),
    bar(106, 900, ground),
    bar(68, 136, lane),
  ];
  return use(Graphics, { shapes });
}

export const picturesOfLand = (battleBackground: string): string[] =>
  ['far', 'ground'].map((part) => `images/battle_map/${nameOf(battleBackground)}/${part}`);

/** Figures for the loading screen: the soldiers of this age or, if it has none, the player's soldiers. Without flyers. */
export function runnersTo(age: number): string[] {
  const people = Object.values(sSoldierConfig.getAll()).filter(({ id }) => Math.floor(id / 1000) === age);
  const equipped = sGGame.localModel.getModule(LocalSoldierPackage).getSoldierArrayEquiped();
  return (people.length ? people : equipped).flatMap(({ avatar }) => {
    const { spine, height } = sAvatarConfig.getEntry(avatar)!;
    return height ? [] : spine;
  });
}

function findRunner(age: number): FigureData | null {
  const runner = pickRandom(runnersTo(age).filter((figure) => areFetched(picturesOfFigures(figure))));
  const figure = runner && assets.getBundle('game')!.loadNow(runner, FigureAsset);
  return figure ? (figure.data as FigureData) : null;
}

/** Moves the background of the battle past the runner. The battle needs the same picture, so nothing extra is loaded. */
class PassingLand extends Component {
  battleBackground = '';
  private land: Node | null = null;

  override onEnable(): void {
    sGNode.createNode(this.battleBackground, (land: Node | null) => land && this.show(land), this);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  private show(land: Node): void {
    this.node.addChild(land);
    land.opacity = 0;
    whenFetched(picturesOfLand(this.battleBackground), () => {
      if (land.isValid) tween(land).fadeTo(0.2, 255).start();
    });
    this.land = land;
  }

  override animate(dt: number): void {
    if (this.land) this.land.x = (this.land.x - speed * dt) % width;
  }
}
