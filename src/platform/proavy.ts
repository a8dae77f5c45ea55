import { Component } from '../engine/component';

/** The privacy page. */
export class Proavy extends Component {
  /** Closes the page. */
  YesButton(): void {
    this.node.destroy();
  }
}
