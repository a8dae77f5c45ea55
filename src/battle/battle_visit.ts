import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { sGAppEvent } from '../framework/g_app_event';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import type { BattleEntrance } from './battle_entrance';

interface Visit {
  done: (isVictory: boolean) => void;
  /** Undefined while the layout is loading. */
  node?: Node;
}

/** A battle in a dialog. The screen below stays open and gets the result. */
export class BattleVisit {
  private running?: Visit;

  constructor(private readonly entrance: BattleEntrance) {}

  /** False as well when the battle's node was destroyed together with its scene. */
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

  /** Call this when the screen below was closed. The result is then not reported. */
  forget(): void {
    this.running = undefined;
  }

  close(isVictory: boolean): void {
    const { running } = this;
    if (!running) return;
    this.running = undefined;
    this.entrance.stopWaiting();
    if (running.node) sGNode.destoryNode(running.node);
    // The old battle is destroyed at the end of this frame, so `done`, which may start another one, runs in the next.
    const { afterUpdate, beforeUpdate } = sGAppEvent;
    director.once(afterUpdate, () => director.once(beforeUpdate, () => running.done(isVictory)));
  }
}
