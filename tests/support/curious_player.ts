import type { enumBattleType } from '../../src/battle/battle_type';
import { LocalBattle } from '../../src/battle/local_battle';
import { VMBattle } from '../../src/battle/vm_battle';
import { Button, EditBox, Label, Sprite, Toggle } from '../../src/engine/components';
import { director } from '../../src/engine/director';
import type { Vec2 } from '../../src/engine/math';
import type { Node } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import { nodeAt, touches } from '../../src/engine/touch';
import { sGGame } from '../../src/framework/g_game';
import { sGViewModel } from '../../src/framework/g_view_model';
import type { Bench } from './bench';
import { LayoutReader } from './layouts_seen';

/** Number of taps in a battle before the enemy base is destroyed, and between that and the end. */
const [beforeFall, afterFall] = [12, 8];
/** Maximum number of taps on similar nodes, such as the cells of a list. */
const mostAlike = 4;
/** Number of taps without anything new after which a round ends. */
const patience = 24;
/** Number of rounds. Some actions are only possible in the second one. */
const rounds = 2;
/** Text that is typed into every edit box. */
const writing = '13800138000';

const decides = /^button_(battle|start|challenge|confirm|determine)$/;
const leaves = /^(close|button_(close|back|no_thanks|exit))$/;

interface Choice {
  touched: Button | EditBox;
  point: Vec2;
  /** Path of its layout, and the names of the nodes down to it. */
  name: string;
}

/** Data that is kept when the game is opened again. */
export interface Life {
  /** Paths of all layouts that were visible. */
  seen: Set<string>;
  /** Names of all tapped nodes, and whether a tap ever changed anything. */
  touched: Map<string, boolean>;
}

/** Taps everything that wasn't tapped yet, and then closes the page. */
export class CuriousPlayer {
  /** The last action, to help find the cause of an error. */
  last = '';

  private readonly layouts = new LayoutReader();
  private readonly times = new Map<string, number>();
  private readonly timesAlike = new Map<string, number>();
  private round = 1;
  private battleTouches = 0;
  /** Battle modes with a defeat. */
  private readonly lost = new Set<enumBattleType>();

  constructor(
    private readonly game: Bench,
    private readonly life: Life,
  ) {}

  /** Taps until there is nothing new, but at most `most` times. */
  async explore(most = 2000): Promise<void> {
    let bored = 0;
    for (let left = most; left > 0 && this.round <= rounds; left--) {
      const isFighting = this.isFighting();
      if (isFighting) await this.hasten();
      const choices = this.choices();
      const fresh = choices
        .filter((choice) => this.isNew(choice))
        .sort((a, b) => rank(a) - rank(b) || this.age(a) - this.age(b))[0];
      if (fresh) await this.touch(fresh);
      else if (choices.length) await this.touch(this.wayOut(choices));
      else await this.pass(0.5);
      if (!isFighting) bored = fresh ? 0 : bored + 1;
      if (bored < patience) continue;
      this.round++;
      bored = 0;
    }
  }

  /** Advances the time and collects the visible layouts. */
  async pass(seconds: number): Promise<void> {
    for (let left = seconds; left > 1e-9; left -= 0.25) {
      await this.game.run(Math.min(left, 0.25));
      this.layouts.read(this.life.seen);
    }
  }

  // --- battles ----------------------------------------------------------------------------------------------

  private isFighting(): boolean {
    const { inBattle, battleFinish } = sGGame.localModel.getModule(LocalBattle);
    return inBattle && !battleFinish && !!sGViewModel.getModule(VMBattle).battleManager;
  }

  /** Ends a battle early: the first one of each mode is lost, all others are won. */
  private async hasten(): Promise<void> {
    const field = sGViewModel.getModule(VMBattle).battleManager!;
    this.battleTouches++;
    if (this.battleTouches === beforeFall) {
      field.enemyBuildingBase.unitHealth.hp = 0;
      await this.pass(4);
    }
    if (this.battleTouches < beforeFall + afterFall) return;
    const { type } = sGGame.localModel.getModule(LocalBattle).localBattleImpl;
    this.battleTouches = 0;
    this.last = 'the end of a battle';
    field.setBattleResult(this.lost.has(type));
    this.lost.add(type);
    await this.pass(3);
  }

  // --- choosing the next tap --------------------------------------------------------------------------------

  /** All buttons and edit boxes that can be tapped now. */
  private choices(): Choice[] {
    const { width, height } = screen.visibleSize;
    const { scene } = director;
    const parts = [Button, EditBox].flatMap((type) => scene!.getComponentsInChildren<Button | EditBox>(type));
    const found: Choice[] = [];
    for (const touched of parts) {
      const { node } = touched;
      if (!node.activeInHierarchy || (touched instanceof Button && !touched.interactable)) continue;
      const { x, y, width: w, height: h } = node.contentRect;
      const point = node.localToScreen({ x: x + w / 2, y: y + h / 2 });
      if (point.x < 0 || point.y < 0 || point.x > width || point.y > height) continue;
      if (isWithin(nodeAt(point), node)) found.push({ touched, point, name: this.nameOf(node) });
    }
    // The first round starts with the nodes in front, the second one with those at the back.
    return this.round === 1 ? found.reverse() : found;
  }

  private nameOf(node: Node): string {
    const names: string[] = [];
    for (let each: Node | null = node; each; each = each.parent) {
      const path = each !== node && this.layouts.pathOf(each);
      if (path) return `${path}: ${names.join('/')}`;
      const alike = each.parent?.children.filter(({ name }) => name === each!.name) ?? [];
      if (each.name) names.unshift(alike.length > 1 ? `${each.name}[${alike.indexOf(each)}]` : each.name);
    }
    return names.join('/');
  }

  private isNew({ name }: Choice): boolean {
    const { times, timesAlike, round } = this;
    return (times.get(name) ?? 0) < round && (timesAlike.get(kindOf(name)) ?? 0) < mostAlike * round;
  }

  /** Sorts nodes that were never tapped to the front. */
  private age({ name }: Choice): number {
    return this.life.touched.has(name) ? 1 : 0;
  }

  /** The best button to leave a page: one that closes it, and that wasn't tapped too often. */
  private wayOut(choices: Choice[]): Choice {
    const effort = (choice: Choice) => (this.times.get(choice.name) ?? 0) - 4 * rank(choice);
    return choices.sort((a, b) => effort(a) - effort(b))[0];
  }

  private async touch({ touched, point, name }: Choice): Promise<void> {
    this.last = name;
    for (const [counts, key] of [
      [this.times, name],
      [this.timesAlike, kindOf(name)],
    ] as const) {
      counts.set(key, (counts.get(key) ?? 0) + 1);
    }
    const before = look();
    touches.begin(0, point.x, point.y);
    await this.game.run(this.game.frameTime);
    touches.end(0, point.x, point.y);
    await this.pass(0.5);
    // A button that doesn't move when it is pressed may have no effect.
    const isStill = touched instanceof Button && touched.pressedScale === 1;
    this.life.touched.set(name, isStill || this.life.touched.get(name) || look() !== before);
    if (touched instanceof Button || !touched.isEditing) return;
    this.game.host.input?.changed(writing);
    touched.blur();
    await this.pass(0.25);
  }
}

/** Order of the taps: edit boxes, normal buttons, buttons that confirm, buttons that close, tabs of the main view. */
function rank({ touched, name }: Choice): number {
  if (touched instanceof EditBox) return -1;
  if (decides.test(touched.node.name)) return 1;
  if (leaves.test(touched.node.name)) return 2;
  return touched instanceof Toggle && name.startsWith('prefabs/ui/main: ') ? 3 : 0;
}

/** Replaces numbers, so that all cells of a list get the same name. */
export const kindOf = (name: string): string => name.replace(/\d+/g, '#');

/** A text that describes all visible nodes with their texts and pictures. */
function look(node: Node | null = director.scene): string {
  if (!node?.active || !node.opacity) return '';
  const shown = node.getComponent(Label)?.text ?? node.getComponent(Sprite)?.frame ?? '';
  return `${node.name}=${shown}(${node.children.map((child) => look(child)).join()})`;
}

function isWithin(node: Node | null, root: Node): boolean {
  for (let each = node; each; each = each.parent) if (each === root) return true;
  return false;
}
