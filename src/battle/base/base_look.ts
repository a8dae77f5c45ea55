import { use } from '../../engine/build';
import { Component } from '../../engine/component';
import { Figure } from '../../engine/figure/figure';
import { Node } from '../../engine/node';
import { sGNode } from '../../ui/g_node';
import { enumTeam } from '../battle_type';
import type { Unit } from '../unit/unit';
import { sUnitHealthEvent } from '../unit/unit_event';
import type { UnitHealth } from '../unit/unit_health';

/** Animations of a damaged base. Each plays when the hit points fall below `share` (0 to 1) of the maximum. */
const states: [share: number, animation: string][] = [
  [1 / 3, 'ruined'],
  [2 / 3, 'damaged'],
];
const stateTrack = 0;
const hitTrack = 1;

/** Path of the figure that belongs to the layout of a base. */
export const figureOfBase = (prefab: string): string => `spine/base/base${/\d+$/.exec(prefab)![0]}`;

/** The figure of a base: its flags, its damage and its ruins. */
export class BaseLook extends Component {
  figure!: Figure;
  /** Path of the figure. */
  spine = '';
  private health?: UnitHealth;
  private maxHP = 1;

  /** Sets the base whose hit points are shown. */
  follow(unit: Unit, health: UnitHealth, maxHP: number): void {
    this.health = health;
    this.maxHP = maxHP;
    const skin = unit.teamID === enumTeam.player ? 'player' : 'enemy';
    sGNode.setSpine(this.figure, this.spine, skin, 'idle', this);
    unit.node.on(sUnitHealthEvent.hurt, this.shake, this);
  }

  override onDisable(): void {
    this.health?.node.targetOff(this);
    sGNode.targetOff(this);
  }

  private shake(): void {
    this.figure.setAnimation(hitTrack, 'hurt');
    const share = this.health!.hp / this.maxHP;
    const state = states.find(([least]) => share < least)?.[1] ?? 'idle';
    if (this.figure.currentAnimation(stateTrack) !== state) this.figure.setAnimation(stateTrack, state, true);
  }

  /** Shows the collapse of the building. Its ruins stay on the field. */
  fall(root: Node, x: number, y: number, zIndex: number): void {
    const rubble = new Node('rubble');
    const figure = rubble.addComponent(use(Figure));
    figure.setData(this.figure.data);
    figure.setSkin(this.figure.skin);
    figure.setAnimation(stateTrack, 'fall');
    rubble.setPosition(x, y);
    rubble.scaleX = this.node.scaleX;
    root.addChild(rubble, zIndex);
  }
}
