import type { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import type { LocalBuilding } from '../local_building';
import { LocalBuildingPackage } from '../local_building_package';

/** Seconds between one building and the next. */
const step = 0.05;

/**
 * Shows a collection: at once when the player has touched the building. Under the blessing all buildings collect in
 * the same moment: there it runs through them like a wave, and no frame has the work of all.
 */
export function showCollection(component: Component, building: LocalBuilding, show: () => void): void {
  if (sGGame.localModel.getModule(LocalBuildingPackage).hasDoubleCollect()) {
    component.scheduleOnce(show, building.getBuildingType() * step);
  } else show();
}
