import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import { LocalBuildingPackage } from '../local_building_package';
import { landmark } from './landmarks';

/** Puts the landmark of the player's age on its place. */
export class Landmark extends Component {
  override onLoad(): void {
    if (!sGGame.localModel?.inited) return;
    this.node.addChild(landmark(sGGame.localModel.getModule(LocalBuildingPackage).getCurrentAge()));
  }
}
