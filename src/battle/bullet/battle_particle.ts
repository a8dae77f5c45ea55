import { Component } from '../../engine/component';
import { Figure } from '../../engine/figure/figure';
import { sGNode } from '../../ui/g_node';
import type { BattleField } from '../battle_field';

/** A flash, a cloud, a splash: plays its one animation and is gone. */
export class BattleParticle extends Component {
  params: object = {};
  particleID = 0;
  battleManager!: BattleField;

  override onEnable(): void {
    const figure = this.node.getComponentInChildren(Figure);
    if (figure?.data) figure.setCompleteListener(() => sGNode.destoryNode(this.node));
    else this.scheduleOnce(() => sGNode.destoryNode(this.node));
  }
}
