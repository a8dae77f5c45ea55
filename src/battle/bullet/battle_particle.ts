import { Component } from '../../engine/component';
import type { Figure } from '../../engine/figure/figure';
import { sGNode } from '../../ui/g_node';
import type { BattleField } from '../battle_field';

/** A visual effect. It plays one animation and is then removed. */
export class BattleParticle extends Component {
  figure?: Figure;
  /** Path of the figure. */
  spine = '';
  params: object = {};
  particleID = 0;
  battleManager!: BattleField;

  override onEnable(): void {
    const end = () => sGNode.destoryNode(this.node);
    sGNode.setSpine(
      this.figure,
      this.spine,
      undefined,
      'play',
      (loaded) => {
        if (loaded) loaded.setCompleteListener(end);
        else end();
      },
      this,
    );
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}
