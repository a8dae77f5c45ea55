/*
 * Fills the row of enemy places from the spawner row of the floor to fight next. That row must
 * exist for the current floor.
 */
import { RivalSlotUI } from '../../cards/lineup/rival_slot_ui';
import { sPataSpawnerConfig } from '../../data/pata_spawner_config';
import { Component } from '../../engine/component';
import type { Label } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import { LocalPata } from './local_pata';

/** Shows which soldiers can appear on the next floor. */
export class PataEnemySoldierUI extends Component {
  soldierRoot!: Node;
  currentLabel!: Label;

  override onEnable(): void {
    const floor = sGGame.localModel.getModule(LocalPata).getCurrentBattlePataID();
    const { soldiers, level = [] } = sPataSpawnerConfig.getEntry(floor)!;
    this.currentLabel.text = `${floor}`;
    for (const [i, place] of this.soldierRoot.children.entries()) {
      // Places past the end of the list get soldier 0 at level 1. With soldiers [5, 8] and no
      // levels, the first place gets init(5, 1) and the third init(0, 1).
      sGNode.addUniqueComponent(place, PataEnemeySoldierIconUI).init(soldiers[i] ?? 0, level[i] ?? 1);
    }
  }
}

export class PataEnemeySoldierIconUI extends RivalSlotUI {}
