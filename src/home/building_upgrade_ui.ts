/*
 * Shows the current level of one building beside the next level, and keeps both up to date while
 * the dialog is open. `init` must run before `onLoad`, which passes the building on to the
 * component that performs the upgrades. An upgrade event from the game leads back to `refresh`,
 * which rewrites the labels. Between events, `update` only rechecks whether the button can be
 * used.
 */
import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNumber } from '../framework/g_number';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { BuildingUpgradeButtonUI } from './building_upgrade_button_ui';
import { priceText, produceText } from './home_texts';
import type { LocalBuilding } from './local_building';
import { sLocalBuildingEvent } from './local_building_event';
import { LocalBuildingPackage } from './local_building_package';

/** Dialog that compares a building's current level with the next one, and upgrades the building. */
export class BuildingUpgradeUI extends Component {
  nameLabel!: Label;
  levelLabel!: Label;
  /** Moves to the middle at the maximum level. */
  currentLevelNode!: Node;
  /** Hidden at the maximum level. */
  nextLevelNodeArray: Node[] = [];
  currentTechPointLabel!: Label;
  currentTechPointIntervalLabel!: Label;
  currentSpecialEffectLabel!: Label;
  nextTechPointLabel!: Label;
  nextTechPointIntervalLabel!: Label;
  nextSpecialEffectLabel!: Label;
  upgradeButton!: Button;
  upgradePointLabel!: Label;
  fullLevelNode!: Node;
  upgradeAgeButton!: Button;
  /** Set before the dialog enters the scene. */
  building!: LocalBuilding;

  init(building: LocalBuilding): void {
    this.building = building;
  }

  override onLoad(): void {
    // This component handles taps and holding. The dialog itself doesn't call `upgrade`, it only
    // reacts to the event.
    sGNode.addUniqueComponent(this.upgradeButton.node, BuildingUpgradeButtonUI).init(this.building);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    // Without this listener, the labels would keep the old level after an upgrade, because the
    // button component changes only the model.
    sGGame.on(sLocalBuildingEvent.upgrade, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  override update(): void {
    // The balance can change without an upgrade, for example when points are collected, so the
    // check runs in each frame.
    this.upgradeButton.interactable = this.canUpgrade();
  }

  refresh(): void {
    const { building } = this;
    const level = building.getLevel();
    const isFull = building.isLevelFull();
    this.nameLabel.text = i18n.t(building.entry.name);
    this.levelLabel.text = String(level);
    this.upgradeButton.node.active = !isFull;
    this.upgradeButton.interactable = this.canUpgrade();
    this.upgradePointLabel.text = priceText(building);
    this.fullLevelNode.active = isFull;
    this.upgradeAgeButton.node.active = false;
    for (const node of this.nextLevelNodeArray) node.active = !isFull;
    if (isFull) this.currentLevelNode.x = 0;

    // The interval is asked for without a level, so one text serves both columns.
    const seconds = `${building.getCollectNeedSeconds()}${i18n.t('time.second')}`;
    this.currentTechPointLabel.text = produceText(building.getProduce());
    this.currentTechPointIntervalLabel.text = seconds;
    this.currentSpecialEffectLabel.text = this.effectText(level);
    // The maximum level has no next one, so values for `level + 1` must not be requested.
    if (isFull) return;
    this.nextTechPointLabel.text = produceText(building.getProduce(level + 1));
    this.nextTechPointIntervalLabel.text = seconds;
    this.nextSpecialEffectLabel.text = this.effectText(level + 1);
  }

  /**
   * `checkUpgrade` returns 0 if the upgrade is possible, and an error code otherwise.
   */
  private canUpgrade(): boolean {
    return sGGame.localModel.getModule(LocalBuildingPackage).checkUpgrade(this.building.entry.id) === 0;
  }

  /** Includes the bonuses from buildings of earlier ages. */
  private effectText(level: number): string {
    const { building } = this;
    // The share of the earlier ages is the same in both columns, so they differ only by what this
    // building gains. The sum is rounded, not its parts.
    const earlier = sGGame.localModel.getModule(LocalBuildingPackage).getAttributeValueFromOldAge(building);
    const value = sGNumber.toFixed(building.getAttributeLevelValue(level) + earlier, 2);
    return i18n.t(building.entry.upgradeDesc, { value });
  }
}
