import { assets, FigureAsset } from '../src/engine/assets';
import { node } from '../src/engine/build';
import { Component } from '../src/engine/component';
import { Figure } from '../src/engine/figure/figure';
import type { FigureData } from '../src/engine/figure/figure_data';
import { host } from '../src/engine/host';
import type { Node } from '../src/engine/node';

/** Half the length of the lane. */
const LANE = 900;

/** Walks towards the other side and attacks opponents in front. After death or at the end, it starts again. */
class Fighter extends Component {
  health = 5;
  opponents: Fighter[] = [];
  /** 1 walks to the right, -1 to the left. */
  direction = 1;
  figure!: Figure;
  private target: Fighter | null = null;

  override start(): void {
    this.figure.setEventListener((_entry, event) => {
      if (event.name === 'hit') this.target?.takeDamage();
    });
    this.figure.setCompleteListener((entry) => {
      if (entry.name === 'death') this.return();
    });
    this.figure.setAnimation(0, 'move', true);
  }

  override update(dt: number): void {
    if (this.health <= 0) return;
    const { node } = this;
    this.target = this.opponents.find((opponent) => opponent.health > 0 && this.reaches(opponent)) ?? null;
    const animation = this.target ? 'attack' : 'move';
    if (this.figure.currentAnimation() !== animation) this.figure.setAnimation(0, animation, true);
    if (!this.target) node.x += this.direction * 70 * dt;
    if (node.x * this.direction > LANE) this.return();
  }

  private reaches(opponent: Fighter): boolean {
    const ahead = (opponent.node.x - this.node.x) * this.direction;
    return ahead > -20 && ahead < 75 && Math.abs(opponent.node.y - this.node.y) < 40;
  }

  private takeDamage(): void {
    if (--this.health === 0) this.figure.setAnimation(0, 'death');
  }

  private return(): void {
    this.health = 5;
    this.node.x = -this.direction * LANE;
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

/** Two armies with `count` soldiers in total, which fight without end. */
export function army(count: number): Node {
  const looks = soldierFigures().filter((figure) => figure.order.length >= 10);
  const sides: Fighter[][] = [[], []];
  const soldiers = Array.from({ length: count }, (_, i) => {
    const side = i % 2;
    const direction = side ? -1 : 1;
    const figure = new Figure();
    figure.setData(looks[(i >> 1) % looks.length]);
    const fighter = Object.assign(new Fighter(), {
      direction: direction,
      figure,
      opponents: sides[1 - side],
    });
    sides[side].push(fighter);
    const y = 90 - ((i * 73) % 180);
    return node(
      `soldier${i}`,
      // Figures look to the left, so they are mirrored to walk to the right. Lower soldiers are in front.
      { x: -direction * (60 + host.random() * LANE * 0.8), y, scale: [-direction * 0.75, 0.75], z: -y },
      figure,
      fighter,
    );
  });
  return node('army', {}, soldiers);
}
