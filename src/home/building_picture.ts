import type { LocalBuilding } from './local_building';

/** The picture of a building that is half grown, for places that show what it is. */
export function buildingPicture(building: LocalBuilding): string {
  return `images/building/building${building.getBuildingType()}/age${building.getBuildingAge()}/building3`;
}
