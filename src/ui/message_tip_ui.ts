/*
 * Writes a message to a label, plays the animation and destroys the node on the "finished" event.
 * The text has to be stored by `reset`, which plays at once if the component is already enabled.
 */
import { Component } from '../engine/component';
import { Animation } from '../engine/components/animation';
import type { Node } from '../engine/node';
import { sGNode } from './g_node';

/** A short message that is removed when its animation ends. */
export class MessageTipUI extends Component {
  labelNode: Node | null = null;
  /** The animated node. Null means the component's own node. */
  animRoot: Node | null = null;
  private message = '';

  reset(text: string): boolean {
    this.message = text;
    // While the node is inactive, storing the text is enough, because `onEnable` plays it later.
    if (this.enabledInHierarchy) this.play();
    return true;
  }

  override onEnable(): void {
    this.play();
  }

  override onDisable(): void {
    this.animated.off('finished', this.leave, this);
  }

  private get animated(): Node {
    return this.animRoot ?? this.node;
  }

  private play(): void {
    sGNode.setLabel(this.labelNode, this.message);
    const animation = this.animated.getComponent(Animation);
    if (!animation) return;
    this.animated.on('finished', this.leave, this);
    animation.play();
  }

  private leave(): void {
    sGNode.destoryNode(this.node);
  }
}
