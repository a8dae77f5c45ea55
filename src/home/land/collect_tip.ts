import { Component } from '../../engine/component';
import { sGNumber } from '../../framework/g_number';
import { sGNode } from '../../ui/g_node';
import { AnimPlayer } from '../../ui/widgets/anim_player';

const layouts = ['layout_common', 'layout_double'];

/** An amount such as "+50" that rises above a building. At the end, the node returns to its pool. */
export class CollectTip extends Component {
  show(amount: number, isDouble: boolean): void {
    const shown = layouts[Number(isDouble)];
    for (const name of layouts) {
      const layout = this.node.find(`anim_root/${name}`)!;
      layout.active = name === shown;
      sGNode.setLabel(layout, `+${sGNumber.toHuman(amount)}`, 'Label_number');
    }
    this.getComponent(AnimPlayer)!.init(() => sGNode.destoryPoolNode(this.node));
  }
}
