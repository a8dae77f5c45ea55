import { sAgeConfig } from '../data/age_config';
import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import { LocalBuildingPackage } from './local_building_package';

/** Shows the home map of the player's age. */
export class MainHomeUI extends Component {
  private shownAge = 0;
  private map: Node | null = null;

  override onEnable(): void {
    this.scheduleSoon(this.showMap);
  }

  private showMap(): void {
    const age = sGGame.localModel.getModule(LocalBuildingPackage).getCurrentAge();
    if (age === this.shownAge) return;
    this.shownAge = age;
    this.map?.destroy();
    sGNode.createNode(
      sAgeConfig.getEntry(age)!.homePrefab,
      this.node,
      (map) => {
        this.map = map;
      },
      this,
    );
  }

  override onDisable(): void {
    sGNode.targetOff(this);
    // If the map was still loading, the next `showMap` loads it again.
    if (!this.map) this.shownAge = 0;
  }
}
