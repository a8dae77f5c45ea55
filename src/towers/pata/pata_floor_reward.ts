/*
 * Turns a row of the reward table into icons and amounts for a floor: upgrade points first, then a
 * pack or card points.
 */
import { sPataPackConfig } from '../../data/pata_pack_config';
import { sPataRewardConfig } from '../../data/pata_reward_config';
import { getCount, getIcon } from '../../economy/reward_look';
import { eRewardType } from '../../economy/reward_type';
import type { Node } from '../../engine/node';
import { i18n } from '../../ui/i18n';
import { RewardPlace } from '../reward_place';

const { buildingUpgradePointOverTime, cardUpgradePoint } = eRewardType;

/** Shows a floor's rewards in the two slots below `root`. */
export function showFloorReward(root: Node, floor: number): void {
  const { buildingUpgradePoint, packID, count } = sPataRewardConfig.getEntry(floor)!;
  const pack = sPataPackConfig.getEntry(packID ?? 0);
  const [first, second] = root.children.map((place) => place.getComponent(RewardPlace)!);
  first.show(
    getIcon(buildingUpgradePointOverTime, 0),
    getCount(buildingUpgradePointOverTime, buildingUpgradePoint),
  );
  // With a pack the text is its name and count, such as "蓝色碎片包1 x3"; without one it is just " x3"
  // beside the card point icon.
  second.show(pack?.icon ?? getIcon(cardUpgradePoint, 0), `${pack ? i18n.t(pack.name) : ''} x${count}`);
}
