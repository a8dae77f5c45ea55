import { sSpineEffectConfig } from '../data/spine_effect_config';
import type { Vec2 } from '../engine/math';
import { Node } from '../engine/node';
import { sGNode } from './g_node';
import { SpineEffect } from './spine_effect';

/**
 * The arguments of `addEffect` after the parent: optionally a position and a target, then whether the effect faces right,
 * then optionally a scale and a time scale.
 */
type EffectArguments =
  | [faceRight: boolean, scale?: number, timeScale?: number]
  | [position: Vec2, faceRight: boolean, scale?: number, timeScale?: number]
  | [position: Vec2, target: Vec2, faceRight: boolean, scale?: number, timeScale?: number];

/** Shows effects that end automatically. */
export class GEffect {
  private effectDic = new Map<number, SpineEffect>();
  private effectAIID = 1;

  /** Returns the effect's id, or 0 if the table has no such row. */
  addEffect(rowID: number, parent: Node, ...rest: EffectArguments): number {
    const row = sSpineEffectConfig.getEntry(rowID);
    if (!row) return 0;
    const facing = rest.findIndex((each) => typeof each === 'boolean');
    const [position, target] = rest.slice(0, facing) as Vec2[];
    const [faceRight, scale = 1, timeScale = 1] = rest.slice(facing) as [boolean, number?, number?];

    const id = this.effectAIID++;
    const node = new Node('effect');
    const effect = node.addComponent(SpineEffect);
    const options = { target: target ?? { x: 0, y: 0 }, faceRight, scale, timeScale };
    effect.init(id, row, options, () => this.end(id));
    this.effectDic.set(id, effect);
    node.setPosition(position?.x ?? 0, position?.y ?? 0);
    parent.addChild(node);
    return id;
  }

  /** Speeds an effect up, so that it ends soon. */
  removeEffect(id: number): void {
    this.effectDic.get(id)?.markRemove();
  }

  removeAllEffect(parent: Node): void {
    for (const effect of this.effectDic.values()) if (effect.node.parent === parent) effect.markRemove();
  }

  private end(id: number): void {
    const effect = this.effectDic.get(id);
    this.effectDic.delete(id);
    if (effect?.node.isValid) sGNode.destoryNode(effect.node);
  }
}

export const sGEffect = new GEffect();
