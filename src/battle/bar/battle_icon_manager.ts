/*
 * Fills the bar with one button per equipped soldier and skill, and forwards purchases to the
 * battle field. Enabling schedules the creation of the buttons and subscribes to the purchase
 * event; disabling undoes both by dropping the listeners and destroying the buttons. The buttons
 * themselves read the battle's state from then on.
 */
import { LocalSoldierPackage } from '../../army/local_soldier';
import { instantiate, type Prefab } from '../../engine/assets';
import { Component, type ComponentClass } from '../../engine/component';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { GGlobalNode } from '../../ui/g_global_node';
import { sGNode } from '../../ui/g_node';
import { enumTeam } from '../battle_type';
import { LocalBattle } from '../local_battle';
import { sLocalBattleEvent } from '../local_battle_event';
import { VMBattle } from '../vm_battle';
import { BattleSkillPanelIcon } from './battle_skill_panel_icon';
import { BattleSoldierIconUI } from './battle_soldier_icon_ui';

const soldierSlots = 5;
const skillSlots = 3;

/** Creates the buttons for the player's soldiers and skills, and puts bought soldiers on the lane. */
export class BattleIconManager extends Component {
  soldierIconRoot!: Node;
  skillIconRoot!: Node;
  soldierIconPrefab!: Prefab;
  skillIconPrefab!: Prefab;
  private icons: Node[] = [];

  override onEnable(): void {
    this.scheduleSoon(this.showIcons);
    sGGame.on(sLocalBattleEvent.addSoldierByBuy, this.addSoldier, this);
  }

  private showIcons(): void {
    const { localModel } = sGGame;
    const battle = localModel.getModule(LocalBattle);
    // The hint for beginners is given only while the player has exactly one active soldier.
    const hasGuide = localModel.getModule(LocalSoldierPackage).getSoldierActiveCount() === 1;
    for (let slot = 0; slot < soldierSlots; slot++) {
      const soldier = battle.getSoldierEquiped(slot);
      // The first empty slot ends the row: with slot 1 empty, a soldier in slot 2 gets no button.
      if (!soldier) break;
      this.addIcon(this.soldierIconPrefab, BattleSoldierIconUI, this.soldierIconRoot, slot, (icon) =>
        icon.init(soldier, hasGuide),
      );
    }
    for (let slot = 0; slot < skillSlots; slot++) {
      const skill = battle.getSkillEquiped(slot);
      if (!skill) break;
      this.addIcon(this.skillIconPrefab, BattleSkillPanelIcon, this.skillIconRoot, slot, (icon) =>
        icon.init(skill),
      );
    }
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
    // Enabling creates a new set, so buttons left here would appear twice.
    for (const icon of this.icons) icon.destroy();
    this.icons = [];
  }

  private addSoldier(soldierID: number, isPlayer: boolean): void {
    const { battleManager } = sGViewModel.getModule(VMBattle);
    // Without a running battle field the purchase event has no effect.
    battleManager?.addSoldierByBuy(soldierID, isPlayer ? enumTeam.player : enumTeam.enemy);
  }

  /** Names each icon with its number, because the tutorial finds it by that name. */
  private addIcon<T extends Component>(
    prefab: Prefab,
    type: ComponentClass<T>,
    root: Node,
    slot: number,
    init: (icon: T) => void,
  ): void {
    const node = instantiate(prefab);
    // The icon gets its data before it joins the tree. Its `init` then only stores the data, and
    // `onEnable` draws it after `addChild`.
    init(node.getComponent(type)!);
    const anchor = node.getComponentInChildren(GGlobalNode)?.rootNode;
    // Slots count from 0 but names from 1, so the icon in slot 0 gets the suffix 1.
    if (anchor) anchor.name += slot + 1;
    this.icons.push(node);
    root.addChild(node);
  }
}
