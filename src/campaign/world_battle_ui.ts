import { VMBenefit } from '../economy/vm_benefit';
import { Component } from '../engine/component';
import { sGViewModel } from '../framework/g_view_model';

/** The page of the expeditions. The gifts of the day wait for the player here. */
export class WorldBattleUI extends Component {
  override update(): void {
    sGViewModel.getModule(VMBenefit).tryCompleteBenefit();
  }
}
