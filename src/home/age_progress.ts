import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import { sGGame } from '../framework/g_game';
import { LocalBuildingPackage } from './local_building_package';

/** Shows how far the buildings of the present age have come, all together: "7/15". */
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
