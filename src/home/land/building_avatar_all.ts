import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { buildingTypes } from '../building_type';
import { BuildingAvatarUI } from './building_avatar_ui';

/** Gives each place of the home map its building. */
export class BuildingAvatarAll extends Component {
  /** Holds "button_building1", "button_building2" … */
  root!: Node;

  override onLoad(): void {
    for (const type of buildingTypes) {
      const place = this.root.getChildByName(`button_building${type}`);
      place?.addComponent(BuildingAvatarUI).init(type);
    }
  }
}
