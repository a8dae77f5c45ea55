import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import type { BattleField } from '../battle_field';
import { sBattleManagerEvent } from '../battle_manager_event';
import { enumTeam } from '../battle_type';
import type { Unit } from '../unit/unit';

/** Something that flies or falls on the lane, and what it does to those whom it reaches. */
export class BattleBullet extends Component {
  damage = 0;
  /** Its own side; it strikes the other one. */
  teamID = enumTeam.player;
  bulletID = 0;
  battleManager!: BattleField;
  /** Degrees from +x, counter-clockwise. */
  rotation = 0;
  scale = 1;
  /** The unit that has shot it; 0 for a skill of the player. */
  spawnerID = 0;
  /** For whom it is meant, if for one alone. */
  target?: Unit;

  override onEnable(): void {
    this.node.scale = this.scale;
    // Only what is seen of it turns: what it leaves behind stands upright.
    for (const shown of this.node.children) shown.angle = this.rotation;
  }

  /** Where a skill strikes, something shall be seen: on the ground, or on whoever was hit. */
  protected tellStrike(at: { x: number; y: number }): void {
    if (!this.spawnerID) sGGame.emit(sBattleManagerEvent.skillStrike, this.node.name, this.node.x, at.y);
  }
}
