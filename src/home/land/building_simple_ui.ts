import { sAudioConfig } from '../../data/audio_config';
import { type CurrencyRow, sCurrencyConfig } from '../../data/currency_config';
import { sLocalCurrencyEvent } from '../../economy/local_currency_event';
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components/button';
import type { Label } from '../../engine/components/label';
import type { ProgressBar } from '../../engine/components/progress_bar';
import { clamp } from '../../engine/math';
import type { Node } from '../../engine/node';
import { stopTweensOf, tween } from '../../engine/tween';
import { sGGame } from '../../framework/g_game';
import { sGNumber } from '../../framework/g_number';
import { sGViewModel } from '../../framework/g_view_model';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { i18n } from '../../ui/i18n';
import { RedDot } from '../../ui/widgets/reddot';
import { ScrollProgressBar } from '../../ui/widgets/scroll_progress_bar';
import { roofOf } from '../building_picture';
import type { eBuildingType } from '../building_type';
import { BuildingUpgradeButtonUI } from '../building_upgrade_button_ui';
import { nameWithLevel, priceText, produceText } from '../home_texts';
import type { LocalBuilding } from '../local_building';
import { sLocalBuildingEvent } from '../local_building_event';
import { LocalBuildingPackage } from '../local_building_package';
import { fetchUnlockReward, unlockBuilding } from '../unlock_building';
import { VMBuilding } from '../vm_building';
import { CollectTip } from './collect_tip';
import { showCollection } from './collect_wave';
import type { Land } from './land';

/** Seconds between two updates of the batch bar. */
const interval = 0.5;
/** Scale of the name at the start of its animation. */
const nameStartScale = 3;
const designWidth = 720;
/** Distance from the roof to the middle of the bubble. */
const aboveRoof = 22;
/** Minimum distance from the middle of the bubble to the texts above. Closer, it would seem to belong to them. */
const belowTexts = 38;

/** The texts and buttons around a building on the home map: name, batch, points to collect, unlocking and upgrading. */
export class BuildingSimpleUI extends Component {
  /** Shown while there is something to collect. */
  goodsTipNode!: Node;
  collectGoodButton!: Button;
  cdProgressBar!: ProgressBar;
  collectSpeedLabel!: Label;
  cacheGoodLabel!: Label;
  lockNode!: Node;
  unlockLabel!: Label;
  nameLabel!: Label;
  unlockButton!: Button;
  upgradeButton!: Button;
  upgradePointLabel!: Label;
  /** Gives the buildings' scale and the free space above each. */
  land?: Land;
  private building: LocalBuilding | null = null;
  private batchBar!: ScrollProgressBar;
  private lastCollectPassTime = 0;

  /** Call it once, before the node enters the scene. Adds the type to the node's name, which the guide needs. */
  init(type: eBuildingType): void {
    this.building = sGGame.localModel.getModule(LocalBuildingPackage).getBuildingByType(type);
    this.node.name += type;
  }

  override onLoad(): void {
    const hasWork = (): boolean =>
      !!this.building && sGViewModel.getModule(VMBuilding).hasBuildingReddot(this.building);
    for (const { node } of [this.unlockButton, this.upgradeButton]) {
      sGNode.addUniqueComponent(node, RedDot).init(hasWork, 'reddot');
    }
    this.unlockButton.node.on('click', this.onClickUnlockButton, this);
    this.collectGoodButton.node.on('click', this.onClickCollectButton, this);
    this.batchBar = sGNode.addUniqueComponent(this.cdProgressBar.node, ScrollProgressBar);
    this.schedule(() => this.refreshBatch(interval), interval);
  }

  override onEnable(): void {
    sGGame.on(sLocalBuildingEvent.collected, this.onCollected, this);
    sGGame.on(sLocalBuildingEvent.unlock, this.onUnlock, this);
    sGGame.on(sLocalBuildingEvent.upgrade, this.onUpgrade, this);
    sGGame.on(sLocalCurrencyEvent.changed, this.onCurrencyChanged, this);
    if (this.building)
      sGNode.addUniqueComponent(this.upgradeButton.node, BuildingUpgradeButtonUI).init(this.building);
    this.refresh(true);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  refresh(withBatch: boolean): void {
    const { building } = this;
    if (!building) {
      this.node.active = false;
      return;
    }
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
    const { id, unlockLevel } = building.entry;
    const isUnlocked = building.isUnlock();
    const canUnlock = buildings.checkUnlock(id) === 0;

    this.nameLabel.text = nameWithLevel(building);
    this.collectSpeedLabel.node.active = isUnlocked;
    this.collectSpeedLabel.text = produceText(building.getProduce());

    this.lockNode.active = !isUnlocked;
    this.unlockLabel.node.active = !isUnlocked && !canUnlock;
    const previous = buildings.getBuildingByType(building.getBuildingType() - 1);
    this.unlockLabel.text = i18n.t('building.unlockCondition', {
      ...(previous && { buildingName: i18n.t(previous.entry.name) }),
      value: unlockLevel,
    });
    this.unlockButton.node.active = canUnlock;
    this.unlockButton.interactable = canUnlock;
    if (canUnlock) fetchUnlockReward(building);

    this.upgradeButton.node.active = isUnlocked && !building.isLevelFull();
    this.upgradeButton.interactable = buildings.checkUpgrade(id) === 0;
    this.upgradePointLabel.text = priceText(building);

    if (withBatch) this.refreshBatch();
  }

  /** Shows the name enlarged for a moment. Moves it towards the middle of the screen if it would be cut off. */
  playNameAnim(): void {
    const { node, lines } = this.nameLabel;
    const place = this.node.parent?.x ?? 0;
    const room = Math.max(
      0,
      (designWidth - nameStartScale * Math.max(...lines.map(({ width }) => width))) / 2,
    );
    stopTweensOf(node);
    node.scale = nameStartScale;
    node.x = clamp(place, -room, room) - place;
    tween(node).to(0.5, { scale: 1, x: 0 }, 'backOut').start();
  }

  onClickUnlockButton(): void {
    if (this.building) unlockBuilding(this.building);
  }

  onClickCollectButton(): void {
    if (!this.building || this.building.getProduceCache() <= 0) return;
    sGAudio.playEffect(sAudioConfig.config.reward);
    sGGame.localModel.getModule(LocalBuildingPackage).collect(this.building);
  }

  /** `seconds`: duration of the bar's movement. 0 sets the bar immediately. */
  private refreshBatch(seconds = 0): void {
    const { building } = this;
    if (!building) return;
    const isUnlocked = building.isUnlock();
    const passed = building.getCollectPassSeconds();
    this.goodsTipNode.active = isUnlocked && building.getProduceCache() > 0;
    this.cacheGoodLabel.text = sGNumber.toHuman(building.getProduceCache());
    this.goodsTipNode.y = this.bubbleHeight(building);
    this.cdProgressBar.node.active = isUnlocked;
    // A new batch has begun. Without this, the bar would run backwards.
    if (passed < this.lastCollectPassTime) this.batchBar.setProgress(0);
    this.batchBar.setProgress(passed / building.getCollectNeedSeconds(), seconds);
    this.lastCollectPassTime = passed;
  }

  /** y of the bubble: above the roof, or lower if there isn't enough space. */
  private bubbleHeight(building: LocalBuilding): number {
    const { land } = this;
    if (!land) return roofOf(building) + aboveRoof;
    return Math.min(roofOf(building) * land.scale + aboveRoof, land.roomAbove(building) - belowTexts);
  }

  private onCollected(building: LocalBuilding, amount: number): void {
    if (building !== this.building) return;
    this.refresh(true);
    const isDouble = sGGame.localModel.getModule(LocalBuildingPackage).hasDoubleCollect();
    showCollection(this, building, () => this.showTip(amount, isDouble));
  }

  private showTip(amount: number, isDouble: boolean): void {
    const button = this.collectGoodButton.node;
    sGNode.createPoolNode(
      'prefabs/ui/kjd_get_tips',
      button.parent,
      (tip) => {
        tip?.setPosition(button.x, button.y);
        tip?.getComponent(CollectTip)?.show(amount, isDouble);
      },
      this,
    );
  }

  private onUnlock(building: LocalBuilding): void {
    if (building !== this.building) return;
    this.playNameAnim();
    this.refresh(false);
  }

  private onUpgrade(building: LocalBuilding): void {
    if (!this.building) return;
    if (building === this.building) {
      this.playNameAnim();
      this.refresh(false);
      return;
    }
    // The other building may have reached the level that unlocks this one.
    const waits = !this.building.isUnlock() && !this.unlockButton.interactable;
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
    if (waits && buildings.checkUnlock(this.building.entry.id) === 0) this.refresh(false);
  }

  private onCurrencyChanged(currency: CurrencyRow): void {
    if (currency !== sCurrencyConfig.config.buildingUpgradePoint || !this.building?.isUnlock()) return;
    const canUpgrade =
      sGGame.localModel.getModule(LocalBuildingPackage).checkUpgrade(this.building.entry.id) === 0;
    if (canUpgrade !== this.upgradeButton.interactable) this.refresh(false);
  }
}
