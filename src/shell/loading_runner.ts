import { Component } from '../engine/component';
import { Figure } from '../engine/figure/figure';
import { host } from '../engine/host';
import { sGNode } from '../ui/g_node';

/** Soldiers of the first ages, who run well. */
const runners = ['yuanshirenzhanshi', 'julonglieren', 'jianchihuqishi', 'yuanshichangmaoshou'];

/** Puts one of the soldiers on the loading screen. */
export class LoadingRunner extends Component {
  override onEnable(): void {
    const name = runners[Math.floor(host.random() * runners.length)];
    const figure = this.node.getComponent(Figure);
    if (figure) sGNode.setSpine(figure, `spine/soldier/${name}`, undefined, 'move', this);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}
