import { applyProps, type NodeProps } from '../../engine/build';
import { director } from '../../engine/director';
import { sGNode } from '../../ui/g_node';
import type { enumTeam } from '../battle_type';
import { BattleBullet } from '../bullet/battle_bullet';
import { BattleParticle } from '../bullet/battle_particle';
import { leaveHand } from '../feel/leave_hand';
import type { Unit } from '../unit/unit';
import type { BattleManager } from './battle_manager';

/** Creates bullets and visual effects. */
export class FieldEffects {
  private bulletAIID = 0;
  private particuleAIID = 0;

  constructor(private readonly field: BattleManager) {}

  addBullet(
    shooter: Unit | null,
    path: string,
    x: number,
    y: number,
    rotation: number,
    scale: number,
    damage: number,
    teamID: enumTeam,
    target?: Unit,
  ): void {
    const { field: battleManager } = this;
    if (!battleManager.node.activeInHierarchy) return;
    const bulletID = ++this.bulletAIID;
    const spawnerID = shooter?.unitID ?? 0;
    sGNode.createPoolNode(
      path,
      (node) => {
        if (!node) return;
        const bullet = node.getComponent(BattleBullet) ?? node.addComponent(BattleBullet);
        const fields = { damage, teamID, bulletID, battleManager, rotation, scale, spawnerID, target };
        Object.assign(bullet, fields);
        node.setPosition(x, y);
        battleManager.unitRoot.addChild(node);
        if (director.isWatched) leaveHand(node, shooter?.fighter);
      },
      battleManager,
    );
  }

  /** Does nothing in a battle without a screen. */
  addParticle(path: string, x: number, y: number, params: object, look: NodeProps): void {
    const { field: battleManager } = this;
    if (!battleManager.node.activeInHierarchy || !director.isWatched) return;
    const particleID = ++this.particuleAIID;
    sGNode.createNode(
      path,
      (node) => {
        if (!node) return;
        const particle = node.getComponent(BattleParticle) ?? node.addComponent(BattleParticle);
        Object.assign(particle, { params, particleID, battleManager });
        applyProps(node, { ...look, x, y });
        battleManager.unitRoot.addChild(node);
      },
      battleManager,
    );
  }
}
