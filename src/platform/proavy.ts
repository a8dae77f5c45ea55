import { Component } from '../engine/component';

/** The privacy page. */
export class Proavy extends Component {
  /** The player has read it. */
  YesButton(): void {
    this.node.destroy();
  }
}
