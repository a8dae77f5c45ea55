/*
 * Lets figures drift behind a battle. Enabling looks up the flights listed for the enemy's
 * background and hangs a node for each under one shared parent. Each frame moves them and wraps
 * them around the stretch of lane that the camera shows. A timer fades the shared parent out while
 * the field is crowded and in again when there is room, and hidden figures don't move. Disabling
 * destroys them, and enabling builds them anew.
 */
import { node, use } from '../../engine/build';
import { Component } from '../../engine/component';
import type { Camera } from '../../engine/components/camera';
import { Figure } from '../../engine/figure/figure';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import { tween } from '../../engine/tween';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import type { BattleField } from '../battle_field';
import { enumTeam } from '../battle_type';
import { LocalBattle } from '../local_battle';
import { nameOf } from '../moving_figure';
import { type Flight, skies } from './skies';

/** From this number of soldiers on, the figures in the sky are hidden to save time. */
const crowd = 20;
/** Distance outside the screen at which a figure can't be seen. */
const margin = 110;

/** The figures that fly in the background. A figure that leaves the screen returns on the other side. */
export class SkyLife extends Component {
  field!: BattleField;
  camera!: Camera;
  private readonly flock = node('flock');
  private flights: { at: Node; speed: number }[] = [];

  override onLoad(): void {
    this.node.addChild(this.flock);
    this.schedule(() => this.makeRoom(), 0.5);
  }

  override onEnable(): void {
    const { battleBackground } = sGGame.localModel.getModule(LocalBattle).getAgeEntry(enumTeam.enemy);
    const round = this.halfRound * 2;
    this.flights = (skies[nameOf(battleBackground)] ?? []).map((flight) => this.launch(flight, round));
  }

  override onDisable(): void {
    sGNode.targetOff(this);
    this.flock.destroyAllChildren();
  }

  private launch(
    { figure: name, x, y, speed, scale = 1 }: Flight,
    round: number,
  ): { at: Node; speed: number } {
    const figure = use(Figure);
    const at = node(name, { x: x * round, y, scale: [speed > 0 ? -scale : scale, scale] }, figure);
    this.flock.addChild(at);
    // The animation starts at a point that depends on `x`, so that figures of one kind don't move
    // in step.
    sGNode.setSpine(figure, `spine/sky/${name}`, undefined, 'fly', () => figure.advance(x * 7), this);
    return { at, speed };
  }

  private get halfRound(): number {
    return screen.visibleSize.width / 2 / this.camera.zoom + margin;
  }

  override animate(dt: number): void {
    if (!this.flock.active) return;
    const { width, height } = screen.visibleSize;
    const middle = this.node.toLocal(this.camera.screenToWorld({ x: width / 2, y: height / 2 })).x;
    const half = this.halfRound;
    for (const { at, speed } of this.flights) {
      const way = at.x + speed * dt - middle;
      // Wraps `way` into the range from -half to half. With a half of 750, a figure at -760 gets
      // the floor -1 and so reappears at 740.
      at.x = middle + way - Math.floor((way + half) / (2 * half)) * 2 * half;
    }
  }

  private makeRoom(): void {
    const { flock, field } = this;
    const isFree = field.playerSoldierDic.size + field.enemySoldierDic.size < crowd;
    // A fade is shorter than the time between two checks. Without this comparison, each check
    // would start another one.
    if (isFree === (flock.active && flock.opacity > 0)) return;
    if (isFree) flock.active = true;
    tween(flock)
      .fadeTo(0.4, isFree ? 255 : 0)
      .call(() => {
        flock.active = isFree;
      })
      .start();
  }
}
