import { frames } from '../engine/frames';
import type { LocalBuilding } from './local_building';

/** Where a building stands in its picture, from the upper edge. */
const foot = 224;
const usualHeight = 150;

/** A building's look at a level; layouts and pictures go by it. */
export function lookOf(building: LocalBuilding, level = building.getLevel()): string {
  const type = building.getBuildingType();
  return `building/building${type}/age${building.getBuildingAge()}/building${building.getLevelStep(level)}`;
}

/** The layout that shows a building as it is now. */
export const avatarLayout = (building: LocalBuilding): string => `prefabs/${lookOf(building)}`;

/** How high a building reaches above its foot at a level. */
export function roofOf(building: LocalBuilding, level = building.getLevel()): number {
  const trim = frames.find(`images/${lookOf(building, level)}`)?.trim;
  return trim ? foot - trim.y : usualHeight;
}

/** The picture of a building that is half grown, for places that show what it is. */
export function buildingPicture(building: LocalBuilding): string {
  return `images/building/building${building.getBuildingType()}/age${building.getBuildingAge()}/building3`;
}
