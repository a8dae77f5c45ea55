import { GameDefine } from '../../data/game_define';
import { Label } from '../../engine/components/label';
import { director } from '../../engine/director';
import { host } from '../../engine/host';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import { tween } from '../../engine/tween';
import { sGNode } from '../../ui/g_node';
import { AnimPlayer } from '../../ui/widgets/anim_player';
import { enumTeam } from '../battle_type';
import { NumberPlaces } from '../feel/number_places';
import { SoldierFeel } from '../feel/soldier_feel';
import type { Unit } from '../unit/unit';
import { eUnitHurtType, type UnitDamageResult } from '../unit/unit_event';
import { UnitHealthUI } from '../unit/unit_health_ui';
import type { BattleManager } from './battle_manager';

/** While more numbers than this are visible, further ones are not shown. */
const limit = 30;
const healColor = 0x00ff00;

/** Part of the label's height that digits use. */
const lineShare = 0.8;
/** Horizontal gap between two numbers. */
const gap = 10;
/** Height at the top of the screen that is kept free for the battle's information. */
const headHeight = 160;
/** Area around a base's health bar that is kept free. `up` is the offset of its middle. */
const baseBar = { up: 13, width: 160, height: 48 };

/** Random number. Not `battleChance`, because visual effects must not change the battle. */
const between = (from: number, to: number): number => from + host.random() * (to - from);

/** Shows damage and healing as numbers that move up. */
export class FieldNumbers {
  /** Count of visible numbers. */
  private damageResultCount = 0;
  /** Invisible numbers for reuse, by path. They stay in the scene, because removing and adding nodes is slower. */
  private readonly faded = new Map<string, Node[]>();

  private readonly places = new NumberPlaces<Node>();
  private keepsBars = false;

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
    this.places.leave(node);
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
    const shown = unit.node.getComponent(SoldierFeel)?.look ?? unit.node;
    const { x, y } = root.toLocal(shown.toWorld());
    node.setPosition(x, y);
    node.opacity = 255;
    if (node.parent !== root) root.addChild(node);
    const way = unit.teamID === enumTeam.enemy ? 1 : -1;
    const end = () => this.end(path, node);
    if (!director.isWatched) {
      tween(node).delay(1.22).call(end).start();
      return;
    }
    const moveX = way * between(30, 80);
    const moveY = between(20, 50);
    const { face } = unit.fighter?.avatarEntry ?? {};
    if (face) this.places.keep(unit.node, { ...face, x: x + face.x, y: y + face.y });
    const goal = this.findPlace(node, x + moveX, y + moveY);
    node.setPosition(goal.x - moveX, goal.y - moveY);
    tween(node).moveTo(0.22, goal.x, goal.y, 'quadOut').delay(0.7).fadeTo(0.3, 0).call(end).start();
    const jump = node.getChildByName('anim_root')?.getComponent(AnimPlayer);
    jump?.init(null, [], false);
    jump?.play();
  }

  /** Keeps the health bars of the bases free of numbers. */
  private keepBars(root: Node): void {
    this.keepsBars = true;
    const { playerBuildingBase, enemyBuildingBase } = this.field;
    const { up, width, height } = baseBar;
    for (const { node } of [playerBuildingBase, enemyBuildingBase]) {
      const bar = node.getComponent(UnitHealthUI)?.hpProgressBar.node;
      if (!bar?.activeInHierarchy) continue;
      const { x, y } = root.toLocal(bar.toWorld());
      this.places.keep(bar, { x, y: y + up, width, height });
    }
  }

  /** Finds a position inside the view where the number doesn't overlap others. */
  private findPlace(node: Node, x: number, y: number): Vec2 {
    const { camera } = this.field.mapManager.mapCamera;
    const { width: screenWidth, height: screenHeight } = screen.visibleSize;
    const toLane = (x: number, y: number) => node.parent!.toLocal(camera.screenToWorld({ x, y }));
    const { x: left } = toLane(0, 0);
    const { x: right, y: top } = toLane(screenWidth, screenHeight - headHeight);
    if (node.x < left || node.x > right) return { x, y };
    if (!this.keepsBars) this.keepBars(node.parent!);
    // There may be a word instead of a number.
    const texts = node.getComponentsInChildren(Label).map((text) => text.node);
    const width = Math.max(...texts.map((text) => text.width * text.scaleX)) + gap;
    const height = Math.max(...texts.map((text) => text.height * text.scaleY)) * lineShare;
    // The number is drawn above its node.
    const { y: rise } = node.getChildByName('anim_root')!;
    const place = this.places.take(node, { x, y: y + rise, width, height }, { left, right, top });
    return { x: place.x, y: place.y - rise };
  }
}

function numberPath(type: eUnitHurtType): string {
  const name = type > eUnitHurtType.invalid && eUnitHurtType[type];
  return `prefabs/ui/${name ? `battle_number_${name}` : 'battle_hurt_root'}`;
}
