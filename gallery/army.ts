import { assets, FigureAsset } from '../src/engine/assets';
import { node } from '../src/engine/build';
import { Component } from '../src/engine/component';
import { Figure } from '../src/engine/figure/figure';
import type { FigureData } from '../src/engine/figure/figure_data';
import { host } from '../src/engine/host';
import type { Node } from '../src/engine/node';

/** Half the lane's length. */
const LANE = 900;

/** Walks toward the other side, strikes whoever stands in the way, and comes back fresh after falling. */
class Fighter extends Component {
  health = 5;
  foes: Fighter[] = [];
  /** 1 walks to the right, -1 to the left. */
  way = 1;
  figure!: Figure;
  private target: Fighter | null = null;

  override start(): void {
    this.figure.setEventListener((_entry, event) => {
      if (event.name === 'hit') this.target?.suffer();
    });
    this.figure.setCompleteListener((entry) => {
      if (entry.name === 'death') this.return();
    });
    this.figure.setAnimation(0, 'move', true);
  }

  override update(dt: number): void {
    if (this.health <= 0) return;
    const { node } = this;
    this.target = this.foes.find((foe) => foe.health > 0 && this.reaches(foe)) ?? null;
    const doing = this.target ? 'attack' : 'move';
    if (this.figure.currentAnimation() !== doing) this.figure.setAnimation(0, doing, true);
    if (!this.target) node.x += this.way * 70 * dt;
    if (node.x * this.way > LANE) this.return();
  }

  private reaches(foe: Fighter): boolean {
    const ahead = (foe.node.x - this.node.x) * this.way;
    return ahead > -20 && ahead < 75 && Math.abs(foe.node.y - this.node.y) < 40;
  }

  private suffer(): void {
    if (--this.health === 0) this.figure.setAnimation(0, 'death');
  }

  private return(): void {
    this.health = 5;
    this.node.x = -this.way * LANE;
    this.figure.setAnimation(0, 'move', true);
  }
}

export function soldierFigures(): FigureData[] {
  const game = assets.getBundle('game')!;
  return game
    .paths('figures')
    .filter((path) => path.startsWith('spine/soldier/'))
    .map((path) => {
      let data: unknown;
      game.load(path, FigureAsset, (_error, asset) => {
        data = asset?.data;
      });
      return data as FigureData;
    });
}

/** Two armies on one lane: `count` soldiers who fight for as long as somebody watches. */
export function army(count: number): Node {
  const looks = soldierFigures().filter((figure) => figure.order.length >= 10);
  const sides: Fighter[][] = [[], []];
  const soldiers = Array.from({ length: count }, (_, i) => {
    const side = i % 2;
    const way = side ? -1 : 1;
    const figure = new Figure();
    figure.setData(looks[(i >> 1) % looks.length]);
    const fighter = Object.assign(new Fighter(), { way, figure, foes: sides[1 - side] });
    sides[side].push(fighter);
    const y = 90 - ((i * 73) % 180);
    return node(
      `soldier${i}`,
      // Figures look to the left. Who stands lower stands nearer.
      { x: -way * (60 + host.random() * LANE * 0.8), y, scale: [-way * 0.75, 0.75], z: -y },
      figure,
      fighter,
    );
  });
  return node('army', {}, soldiers);
}
