import type { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import type { LocalBuilding } from '../local_building';
import { LocalBuildingPackage } from '../local_building_package';

/** Seconds between two buildings. */
const step = 0.05;

/**
 * Shows that a building's points were collected. During double collection, several buildings can collect in the same
 * frame. So they are shown one after another, which also spreads the work over several frames.
 */
export function showCollection(component: Component, building: LocalBuilding, show: () => void): void {
  if (sGGame.localModel.getModule(LocalBuildingPackage).hasDoubleCollect()) {
    component.scheduleOnce(show, building.getBuildingType() * step);
  } else show();
}
