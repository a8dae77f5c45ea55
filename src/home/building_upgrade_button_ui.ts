import { sAudioConfig } from '../data/audio_config';
import { GameDefine } from '../data/game_define';
import { Component } from '../engine/component';
import type { Vec2 } from '../engine/math';
import type { TouchEvent } from '../engine/touch';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { sGAudio } from '../ui/g_audio';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { PromoteTipUI } from '../ui/promote_tip_ui';
import type { LocalBuilding } from './local_building';
import { LocalBuildingPackage } from './local_building_package';

/** Seconds. A held button upgrades after `firstInterval`, and then after each `interval`. */
const firstInterval = 1;
const interval = 0.1;
/** Seconds. Needed because six frames of 1/60 second add up to slightly less than 0.1 seconds. */
const tolerance = 1e-6;
/** Units. If the finger moves further than this, the automatic upgrades stop. */
const holdRadius = 10;
/** A hint appears after this many taps, with at most `tapPause` milliseconds between two of them. */
const hintTaps = 5;
const tapPause = 5000;

/** Upgrades a building once for each tap on the button, and repeatedly while the button is held. */
export class BuildingUpgradeButtonUI extends Component {
  building!: LocalBuilding;
  private touchUpgradeAutomatic = false;
  private touchUpgradeInterval = firstInterval;
  /** Automatic attempts since the touch began, including failed ones. */
  private touchUpgradeTimes = 0;
  private touchUpgradeLastTime = 0;
  private touchUpgradeStartPos: Vec2 = { x: 0, y: 0 };
  private clickUpgradeLastTime = 0;
  private clickUpgradeTimes = 0;

  init(building: LocalBuilding): void {
    this.building = building;
  }

  override onEnable(): void {
    this.node.on('touch-start', this.onUpgradeButtonTouchStart, this);
    this.node.on('touch-move', this.onUpgradeButtonTouchMove, this);
    this.node.on('touch-end', this.onUpgradeButtonTouchEnd, this);
    this.node.on('touch-cancel', this.onUpgradeButtonTouchCancel, this);
  }

  override onDisable(): void {
    this.node.targetOff(this);
    // `touch-end` no longer arrives.
    this.touchUpgradeAutomatic = false;
  }

  override update(dt: number): void {
    this.updateTouchUpgrade(dt);
  }

  updateTouchUpgrade(dt: number): void {
    if (!this.touchUpgradeAutomatic) return;
    this.touchUpgradeLastTime += dt;
    if (this.touchUpgradeLastTime < this.touchUpgradeInterval - tolerance) return;
    this.touchUpgradeLastTime = 0;
    this.upgradeBuilding();
    this.touchUpgradeTimes++;
    this.touchUpgradeInterval = interval;
  }

  onUpgradeButtonTouchStart(event: TouchEvent): void {
    this.touchUpgradeStartPos = { ...event.position };
    this.touchUpgradeAutomatic = true;
    this.touchUpgradeInterval = firstInterval;
    this.touchUpgradeTimes = 0;
    this.touchUpgradeLastTime = 0;
    sGAudio.playEffect(sAudioConfig.config.buttonClick);
  }

  onUpgradeButtonTouchMove(event: TouchEvent): void {
    const { x, y } = this.touchUpgradeStartPos;
    if (Math.hypot(event.position.x - x, event.position.y - y) > holdRadius)
      this.touchUpgradeAutomatic = false;
  }

  onUpgradeButtonTouchEnd(event: TouchEvent): void {
    this.touchUpgradeAutomatic = false;
    if (this.touchUpgradeTimes || !this.node.hits(event.position)) return;
    this.upgradeBuilding();
    this.countTap();
  }

  onUpgradeButtonTouchCancel(): void {
    this.touchUpgradeAutomatic = false;
  }

  /** Tries one upgrade. A failure shows no message, because new points may arrive while the button is held. */
  upgradeBuilding(): void {
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
    if (buildings.upgrade(this.building.entry.id)) return;
    if (this.touchUpgradeTimes % 10 === 0) sGAudio.playEffect(sAudioConfig.config.build);
    if (this.touchUpgradeTimes < 3) sGAudio.playEffect(sAudioConfig.config.reward);
    if (buildings.checkUpgradeAge() === 0) sGUI.openDialogUI(GameDefine.prefabUpgradeAge);
  }

  /** After `hintTaps` taps, shows the hint that the button can be held. */
  private countTap(): void {
    const now = sGTime.timestamp();
    const isNewRun = !this.clickUpgradeLastTime || now - this.clickUpgradeLastTime > tapPause;
    this.clickUpgradeTimes = isNewRun ? 1 : this.clickUpgradeTimes + 1;
    this.clickUpgradeLastTime = now;
    if (this.clickUpgradeTimes !== hintTaps) return;
    sGUI.openNoticeUI('prefabs/ui/important_tips', (node) => {
      if (!node) return;
      // Below the notice about the battle score, above the button.
      node.y += 70;
      node.getComponent(PromoteTipUI)?.init(i18n.t('importantTips.touchLongTime2Upgrade'));
    });
  }
}
