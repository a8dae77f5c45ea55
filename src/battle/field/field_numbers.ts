import { GameDefine } from '../../data/game_define';
import { Label } from '../../engine/components/label';
import { director } from '../../engine/director';
import { host } from '../../engine/host';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { tween } from '../../engine/tween';
import { sGNode } from '../../ui/g_node';
import { AnimPlayer } from '../../ui/widgets/anim_player';
import { enumTeam } from '../battle_type';
import type { Unit } from '../unit/unit';
import { eUnitHurtType, type UnitDamageResult } from '../unit/unit_event';
import type { BattleManager } from './battle_manager';

/** While more are to be seen, new ones are left out. */
const limit = 30;
const healColor = 0x00ff00;
/** Nearer to each other than this, one number hides the other; then it flies a line higher. */
const roomX = 80;
const roomY = 26;
const lines = 5;

/** Those who look at a number do not change the battle: chance comes from the machine here. */
const between = (from: number, to: number): number => from + host.random() * (to - from);

/** The numbers that float up from whoever is struck or healed. */
export class FieldNumbers {
  /** Numbers to be seen. */
  private damageResultCount = 0;
  /** Those that have faded, by path. They stay where they are: coming and going costs the picture more than waiting. */
  private readonly faded = new Map<string, Node[]>();

  /** Where numbers are to be read now. */
  private readonly taken = new Map<Node, Vec2>();

  constructor(private readonly field: BattleManager) {}

  readonly show = ({ unitID, damage, hurtType }: UnitDamageResult): void => {
    const { field } = this;
    if (!field.node.activeInHierarchy || this.damageResultCount > limit) return;
    this.damageResultCount++;
    const path = numberPath(hurtType);
    const float = (node: Node | null) => {
      const unit = field.getUnit(unitID);
      if (node && unit) this.float(node, unit, damage ?? 0, hurtType === eUnitHurtType.heal, path);
      else this.end(path, node);
    };
    const waiting = this.faded.get(path)?.pop();
    if (waiting) float(waiting);
    else sGNode.createNode(path, float, field);
  };

  private end(path: string, node: Node | null): void {
    this.damageResultCount--;
    if (!node) return;
    this.taken.delete(node);
    node.opacity = 0;
    const faded = this.faded.get(path);
    if (faded) faded.push(node);
    else this.faded.set(path, [node]);
  }

  private float(node: Node, unit: Unit, amount: number, isHeal: boolean, path: string): void {
    const label = node.find('anim_root/label_hurt')!;
    label.getComponent(Label)!.text = `${isHeal ? '+' : '-'}${amount}`;
    label.color = isHeal ? healColor : GameDefine.teamColorArray[unit.teamID];
    const root = this.field.numberRoot ?? unit.node;
    const { x, y } = root === unit.node ? { x: 0, y: 0 } : root.toLocal(unit.node.toWorld());
    node.setPosition(x, y);
    node.opacity = 255;
    if (node.parent !== root) root.addChild(node);
    const way = unit.teamID === enumTeam.enemy ? 1 : -1;
    const end = () => this.end(path, node);
    if (!director.isWatched) {
      tween(node).delay(1.22).call(end).start();
      return;
    }
    const goal = this.findRoom(x + way * between(30, 80), y + between(20, 50));
    this.taken.set(node, goal);
    tween(node).moveTo(0.22, goal.x, goal.y, 'quadOut').delay(0.7).fadeTo(0.3, 0).call(end).start();
    const jump = node.getChildByName('anim_root')?.getComponent(AnimPlayer);
    jump?.init(null, [], false);
    jump?.play();
  }

  private findRoom(x: number, y: number): Vec2 {
    const others = [...this.taken.values()].filter((other) => Math.abs(other.x - x) < roomX);
    const isFree = (line: number) => others.every((other) => Math.abs(other.y - y - line * roomY) >= roomY);
    let line = 0;
    while (line < lines && !isFree(line)) line++;
    return { x, y: y + (line % lines) * roomY };
  }
}

function numberPath(type: eUnitHurtType): string {
  const name = type > eUnitHurtType.invalid && eUnitHurtType[type];
  return `prefabs/ui/${name ? `battle_number_${name}` : 'battle_hurt_root'}`;
}
