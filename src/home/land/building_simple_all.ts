import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { buildingTypes, type eBuildingType } from '../building_type';
import { BuildingSimpleUI } from './building_simple_ui';

/** Adds the texts and buttons to each building of the home map. */
export class BuildingSimpleAll extends Component {
  /** Creates the layout "building_bt". */
  btPrefab!: () => Node;
  /** Contains the slots "bt1", "bt2" … */
  root!: Node;

  override onLoad(): void {
    for (const type of buildingTypes) {
      const slot = this.root.getChildByName(`bt${type}`);
      if (slot) this.scheduleSoon(() => this.fill(slot, type));
    }
  }

  private fill(slot: Node, type: eBuildingType): void {
    const made = this.btPrefab();
    made.getComponent(BuildingSimpleUI)!.init(type);
    slot.addChild(made);
  }
}
