import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import { sGGame } from '../framework/g_game';
import { LocalBuildingPackage } from './local_building_package';

/** Shows the sum of the building levels in the current age and its maximum, such as "7/15". */
export function showAgeProgress(bar?: ProgressBar, label?: Label): void {
  const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
  let level = 0;
  let max = 0;
  for (const building of buildings.getAgeBuildings(buildings.getCurrentAge())) {
    level += building.getLevel();
    max += building.getMaxLevel();
  }
  if (bar) bar.progress = level / max;
  if (label) label.text = `${level}/${max}`;
}
