import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { sGAppEvent } from '../framework/g_app_event';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import type { BattleEntrance } from './battle_entrance';

interface Visit {
  done: (isVictory: boolean) => void;
  /** It may still be on its way. */
  node?: Node;
}

/** A battle above the screen that has asked for it. That screen stays, and hears how it has ended. */
export class BattleVisit {
  private running?: Visit;

  constructor(private readonly entrance: BattleEntrance) {}

  /** A battle may also go with its scene. */
  get isOpen(): boolean {
    return !!this.running && this.running.node?.isValid !== false;
  }

  open(layout: string, done: Visit['done']): void {
    const visit: Visit = { done };
    this.running = visit;
    this.entrance.waitForBattle();
    sGUI.openDialogUI(layout, (node) => {
      if (this.running !== visit) {
        node?.destroy();
        return;
      }
      if (!node) {
        this.close(false);
        return;
      }
      visit.node = node;
      this.entrance.loadCompleted = true;
    });
  }

  /** Its screen has gone, and the battle with it. */
  forget(): void {
    this.running = undefined;
  }

  close(isVictory: boolean): void {
    const { running } = this;
    if (!running) return;
    this.running = undefined;
    this.entrance.stopWaiting();
    if (running.node) sGNode.destoryNode(running.node);
    // Only the end of a frame clears the old battle away. In the next one its screen may begin another.
    const { afterUpdate, beforeUpdate } = sGAppEvent;
    director.once(afterUpdate, () => director.once(beforeUpdate, () => running.done(isVictory)));
  }
}
