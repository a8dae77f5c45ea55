import { frames } from '../engine/frames';
import type { LocalBuilding } from './local_building';

/** Distance from the upper edge of a building's picture to the building's foot. */
const foot = 224;
/** Used for a picture without a `trim` area. */
const defaultHeight = 150;

/** Path of a building's look at a level, without the folder "prefabs" or "images". */
export function lookOf(building: LocalBuilding, level = building.getLevel()): string {
  const type = building.getBuildingType();
  return `building/building${type}/age${building.getBuildingAge()}/building${building.getLevelStep(level)}`;
}

/** Path of the layout for a building's current level. */
export const avatarLayout = (building: LocalBuilding): string => `prefabs/${lookOf(building)}`;

/** Height of a building at a level, from its foot to its roof. */
export function roofOf(building: LocalBuilding, level = building.getLevel()): number {
  const trim = frames.find(`images/${lookOf(building, level)}`)?.trim;
  return trim ? foot - trim.y : defaultHeight;
}

/** Picture of a building at a middle level, for dialogs that don't show the current level. */
export function buildingPicture(building: LocalBuilding): string {
  return `images/building/building${building.getBuildingType()}/age${building.getBuildingAge()}/building3`;
}
