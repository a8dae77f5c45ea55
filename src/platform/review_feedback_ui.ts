import { Component } from '../engine/component';
import type { EditBox } from '../engine/components/edit_box';
import { sGNode } from '../ui/g_node';

/** Lets the player say what could be better. Nobody receives the text yet. */
export class ReviewFeedbackUI extends Component {
  contentEditBox!: EditBox;

  onClickConfirmButton(): void {
    sGNode.destoryNode(this.node);
  }
}
