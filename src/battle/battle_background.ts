import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import { enumTeam } from './battle_type';
import { LocalBattle } from './local_battle';

/** The background of a battle: the land of the enemy's age. */
export class BattleBackground extends Component {
  /** Scale of the land. Above 1 when the camera is zoomed out, so that the land still fills the screen. */
  size = 1;
  private land: Node | null = null;

  override onEnable(): void {
    this.scheduleSoon(this.showLand);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
    this.land?.destroy();
    this.land = null;
  }

  private showLand(): void {
    const { battleBackground } = sGGame.localModel.getModule(LocalBattle).getAgeEntry(enumTeam.enemy);
    const made = (land: Node | null) => {
      this.land = land;
      if (!land) return;
      land.scale = this.size;
      this.node.addChild(land);
    };
    sGNode.createNode(battleBackground, made, this);
  }
}
