import { Component } from '../../engine/component';
import { Label } from '../../engine/components';
import { getUIAge } from '../age_sprite';
import { playerAge } from '../owners';
import { type AgeLook, ageLooks } from './age_looks';

/** Keeps a text readable on the interface of each age. */
export class InkOfAge extends Component {
  /** On what its white letters stand; without one it is a heading on paper. */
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
    // One that has been given another colour since, such as red for too little, keeps it.
    else if (this.node.color === worn.heading) this.node.color = this.worn.heading;
  }
}
