import { Component } from '../../engine/component';
import { Label } from '../../engine/components';
import { getUIAge } from '../age_sprite';
import { playerAge } from '../owners';
import { type AgeLook, ageLooks } from './age_looks';

/** Changes the colour of a text with the player's age, so that it stays readable. */
export class InkOfAge extends Component {
  /** The surface below white letters. Undefined for a heading on paper. */
  ground?: keyof AgeLook;
  private worn = ageLooks[1];

  override onEnable(): void {
    this.wear(getUIAge(playerAge()));
  }

  wear(uiAge: number): void {
    const label = this.getComponent(Label)!;
    const { ground, worn } = this;
    this.worn = ageLooks[uiAge];
    if (ground) label.outlineColor = this.worn[ground];
    // Keeps a colour that other code has set, such as red for a price that is too high.
    else if (this.node.color === worn.heading) this.node.color = this.worn.heading;
  }
}
