import { sPataPackConfig } from '../../data/pata_pack_config';
import { sPataRewardConfig } from '../../data/pata_reward_config';
import { getCount, getIcon } from '../../economy/reward_look';
import { eRewardType } from '../../economy/reward_type';
import { Label, Sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGNode } from '../../ui/g_node';
import { i18n } from '../../ui/i18n';

const { buildingUpgradePointOverTime, cardUpgradePoint } = eRewardType;

/** Shows what a floor gives in the places below `root`, each with its "icon" and "label_number". */
export function showFloorReward(root: Node, floor: number, owner: object): void {
  const { buildingUpgradePoint, packID, count } = sPataRewardConfig.getEntry(floor)!;
  const pack = sPataPackConfig.getEntry(packID ?? 0);
  const shown = [
    {
      icon: getIcon(buildingUpgradePointOverTime, 0),
      words: getCount(buildingUpgradePointOverTime, buildingUpgradePoint),
    },
    {
      icon: pack?.icon ?? getIcon(cardUpgradePoint, 0),
      words: `${pack ? i18n.t(pack.name) : ''} x${count}`,
    },
  ];
  for (const [i, place] of root.children.entries()) {
    place.active = i < shown.length;
    if (!place.active) continue;
    sGNode.setSprite(sGNode.findComponent(place, 'icon', Sprite), shown[i].icon, owner);
    sGNode.findComponent(place, 'label_number', Label)!.text = shown[i].words;
  }
}
