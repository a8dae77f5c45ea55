import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { buildingTypes } from '../building_type';
import { BuildingAvatarUI } from './building_avatar_ui';

/** Adds the building to each slot of the home map. */
export class BuildingAvatarAll extends Component {
  /** Contains the slots "button_building1", "button_building2" … */
  root!: Node;

  override onLoad(): void {
    for (const type of buildingTypes) {
      const slot = this.root.getChildByName(`button_building${type}`);
      slot?.addComponent(BuildingAvatarUI).init(type);
    }
  }
}
