import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import type { BattleField } from '../battle_field';
import { sBattleManagerEvent } from '../battle_manager_event';
import { enumTeam } from '../battle_type';
import type { Unit } from '../unit/unit';

/** Base class of all bullets, also of those that don't move. */
export class BattleBullet extends Component {
  damage = 0;
  /** The side that it belongs to. It damages the other side. */
  teamID = enumTeam.player;
  bulletID = 0;
  battleManager!: BattleField;
  /** Degrees from +x, counter-clockwise. */
  rotation = 0;
  scale = 1;
  /** Id of the unit that has shot it. 0 for a skill of the player. */
  spawnerID = 0;
  /** Set if it can only hit this unit. */
  target?: Unit;

  override onEnable(): void {
    this.node.scale = this.scale;
    // Rotates only the children, so that effects created at this node stay upright.
    for (const shown of this.node.children) shown.angle = this.rotation;
  }

  /** If this is a skill's bullet, reports the hit so that an effect is shown at the unit or the ground. */
  protected emitSkillStrike(at: { x: number; y: number }): void {
    if (!this.spawnerID) sGGame.emit(sBattleManagerEvent.skillStrike, this.node.name, this.node.x, at.y);
  }
}
