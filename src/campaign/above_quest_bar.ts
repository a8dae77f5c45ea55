import { Component } from '../engine/component';
import { Widget } from '../engine/components/widget';
import type { Node } from '../engine/node';

/** Moves its node above the bar of the main quest while the bar is visible. */
export class AboveQuestBar extends Component {
  bar!: Node;
  /** Distance of the node from the lower edge while the bar is visible. */
  room = 0;

  override lateUpdate(): void {
    const bottom = this.bar.active ? this.room : 0;
    const widget = this.getComponent(Widget)!;
    if (widget.bottom !== bottom) widget.bottom = bottom;
  }
}
