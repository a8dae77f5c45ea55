/*
 * Fills a dialog about one locked building and unlocks that building on a tap. `init` has to store
 * the building before the node is enabled, because `onEnable` calls `refresh`, which reads it at
 * once. `refresh` also decides whether the button can be used. A tap hands the building to
 * `unlockBuilding` and then destroys the dialog.
 */
import { sAudioConfig } from '../data/audio_config';
import { RewardList } from '../economy/reward_list';
import { getIcon, getName } from '../economy/reward_look';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { buildingPicture } from './building_picture';
import type { LocalBuilding } from './local_building';
import { LocalBuildingPackage } from './local_building_package';
import { unlockBuilding } from './unlock_building';

/** Dialog of a locked building: its condition, its reward, and the button that unlocks it. */
export class BuildingUnlockUI extends Component {
  nameLabel!: Label;
  conditionLabel!: Label;
  unlockButton!: Button;
  unlockRewardRoot!: Node;
  unlockRewardSprite!: Sprite;
  unlockRewardLabel!: Label;
  /** Picture of the building. Shown if unlocking gives no reward. */
  buildingSprite!: Sprite;
  /** Set before the dialog enters the scene. */
  building!: LocalBuilding;

  init(building: LocalBuilding): void {
    this.building = building;
  }

  override onLoad(): void {
    this.unlockButton.node.on('click', this.unlock, this);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    this.refresh();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  refresh(): void {
    const { entry } = this.building;
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
    this.nameLabel.text = i18n.t(entry.name);
    // The types are numbered in the order of unlocking, so type minus 1 is the building whose
    // level is the condition. For granary (2), that is base (1). If the lookup finds nothing, the
    // label keeps its text.
    const previous = buildings.getBuildingByType(this.building.getBuildingType() - 1);
    if (previous) {
      const values = { name: i18n.t(previous.entry.name), level: entry.unlockLevel };
      this.conditionLabel.text = i18n.t('tips.buildingUnlockCondition', values);
    }
    // `checkUnlock` returns an error code, and 0 means that nothing prevents the unlocking.
    this.unlockButton.interactable = buildings.checkUnlock(entry.id) === 0;
    this.unlockRewardRoot.active = !!entry.unlockReward;
    // Only the first reward of the string gets an icon and a name.
    const reward = RewardList.createFromString(entry.unlockReward).getReward(0);
    if (!reward) {
      sGNode.setSprite(this.buildingSprite, buildingPicture(this.building), this);
      return;
    }
    sGNode.setSprite(this.unlockRewardSprite, getIcon(reward.type, reward.id), this);
    this.unlockRewardLabel.text = getName(reward.type, reward.id);
  }

  private unlock(): void {
    unlockBuilding(this.building);
    sGNode.destoryNode(this.node);
  }
}
