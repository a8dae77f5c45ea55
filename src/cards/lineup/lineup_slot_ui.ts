import { LocalSoldierPackage } from '../../army/local_soldier';
import type { ConcreteComponentClass } from '../../engine/component';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import type { Lineup } from './lineup';
import { SoldierSlotUI } from './soldier_slot_ui';

/** A slot in a line-up of the player. */
export abstract class LineupSlotUI extends SoldierSlotUI {
  soldierIndex = -1;
  /** The array of the view that owns the slot, not a copy. `refresh` reads it again. */
  soldierArray: number[] = [];
  callback?: (index: number) => void;

  protected abstract readonly lineup: Lineup;

  init(soldiers: number[], index: number, touched: (index: number) => void): void {
    this.soldierArray = soldiers;
    this.soldierIndex = index;
    this.callback = touched;
    if (this.enabledInHierarchy) this.refresh();
  }

  protected refresh(): void {
    const { soldierIndex, lineup } = this;
    if (soldierIndex < 0) return;
    const id = this.soldierArray[soldierIndex];
    const soldier = sGGame.localModel.getModule(LocalSoldierPackage).getSoldier(id);
    if (!soldier) {
      const isFree = soldierIndex < lineup.getSlotCount();
      this.showEmpty(isFree, !isFree);
      return;
    }
    this.showSoldier({
      id,
      icon: soldier.icon,
      level: lineup.getLevel?.(soldier) ?? soldier.getLevel(),
      quality: soldier.card?.entry.quality ?? 0,
    });
  }

  /** A locked slot ignores taps, even if it still holds a soldier from when it was open. */
  protected touched(): void {
    if (this.soldierIndex < this.lineup.getSlotCount()) this.callback?.(this.soldierIndex);
  }
}

/** Shows the line-up in the children of `root`. Each child is one slot. */
export function showLineup(
  root: Node,
  slot: ConcreteComponentClass<LineupSlotUI>,
  soldiers: number[],
  touched: (index: number) => void,
): void {
  root.children.forEach((child, index) => {
    sGNode.addUniqueComponent(child, slot).init(soldiers, index, touched);
  });
}
