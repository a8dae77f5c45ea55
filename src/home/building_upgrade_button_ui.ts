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

/** Seconds of holding until the first upgrade, and between the next ones. */
const firstInterval = 1;
const interval = 0.1;
/** Six frames of a sixtieth add up to a little less than a tenth of a second. */
const rounding = 1e-6;
/** A finger that has gone so far does not hold any more. */
const stillRadius = 10;
/** So many taps, each within so many milliseconds, deserve a hint. */
const hintTaps = 5;
const tapPause = 5000;

/** Makes its button raise a building: once for a tap, again and again under a held finger. */
export class BuildingUpgradeButtonUI extends Component {
  building!: LocalBuilding;
  private touchUpgradeAutomatic = false;
  private touchUpgradeInterval = firstInterval;
  /** Upgrades tried since the finger came. */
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
    // The finger's end will not be heard of.
    this.touchUpgradeAutomatic = false;
  }

  override update(dt: number): void {
    this.updateTouchUpgrade(dt);
  }

  updateTouchUpgrade(dt: number): void {
    if (!this.touchUpgradeAutomatic) return;
    this.touchUpgradeLastTime += dt;
    if (this.touchUpgradeLastTime < this.touchUpgradeInterval - rounding) return;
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
    if (Math.hypot(event.position.x - x, event.position.y - y) > stillRadius)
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

  /** One try. Refused, it is silent: points may come while the finger is still there. */
  upgradeBuilding(): void {
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
    if (buildings.upgrade(this.building.entry.id)) return;
    if (this.touchUpgradeTimes % 10 === 0) sGAudio.playEffect(sAudioConfig.config.build);
    if (this.touchUpgradeTimes < 3) sGAudio.playEffect(sAudioConfig.config.reward);
    if (buildings.checkUpgradeAge() === 0) sGUI.openDialogUI(GameDefine.prefabUpgradeAge);
  }

  /** Tells those who tap and tap that they may hold. */
  private countTap(): void {
    const now = sGTime.timestamp();
    const isNewRun = !this.clickUpgradeLastTime || now - this.clickUpgradeLastTime > tapPause;
    this.clickUpgradeTimes = isNewRun ? 1 : this.clickUpgradeTimes + 1;
    this.clickUpgradeLastTime = now;
    if (this.clickUpgradeTimes !== hintTaps) return;
    sGUI.openNoticeUI('prefabs/ui/important_tips', (node) => {
      if (!node) return;
      // Below the rising battle score, above the button.
      node.y += 70;
      node.getComponent(PromoteTipUI)?.init(i18n.t('importantTips.touchLongTime2Upgrade'));
    });
  }
}
