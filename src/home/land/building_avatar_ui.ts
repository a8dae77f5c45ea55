/*
 * Keeps a building's picture in step with its level and turns taps into collecting or dialogs.
 * `refresh` needs both the building from `init` and the root from `onEnable`, which can come in
 * either order, so both call it and the later one gets through. After that, upgrade and unlock
 * events refresh with animation, and a collected event starts the coins. Pictures arrive by
 * callback, so `step` is set when a look is requested, and `show` swaps the nodes later.
 */
import { sAudioConfig } from '../../data/audio_config';
import { SpriteFrame } from '../../engine/assets';
import { Component } from '../../engine/component';
import { sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { stopTweensOf, tween } from '../../engine/tween';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { sGAudio } from '../../ui/g_audio';
import { sGEffect } from '../../ui/g_effect';
import { sGNode } from '../../ui/g_node';
import { sGRes } from '../../ui/g_res';
import { avatarLayout, lookOf } from '../building_picture';
import type { eBuildingType } from '../building_type';
import type { LocalBuilding } from '../local_building';
import { sLocalBuildingEvent } from '../local_building_event';
import { LocalBuildingPackage } from '../local_building_package';
import { VMBuilding } from '../vm_building';
import { awaitCoins, flyCoins } from './coin_flight';
import { showCollection } from './collect_wave';

const upgradeEffect = 30;
/** Seconds. Duration of the change to a new look. */
const changeTime = 0.5;

/** A building on the home map. Shows the look of its level. A tap collects its points or opens a dialog. */
export class BuildingAvatarUI extends Component {
  private building: LocalBuilding | null = null;
  private root: Node | null = null;
  private avatarNode: Node | null = null;
  /** Number of the look that is shown or loading. */
  private step?: number;

  init(type: eBuildingType): void {
    this.building = sGGame.localModel.getModule(LocalBuildingPackage).getBuildingByType(type);
    // Before the component is enabled `root` is still null, and `onEnable` does the refresh
    // instead.
    if (this.enabledInHierarchy) this.refresh(false);
  }

  override onLoad(): void {
    this.node.on('click', this.onClickInfoButton, this);
  }

  override onEnable(): void {
    this.root = this.node.getChildByName('building_root');
    sGGame.on(sLocalBuildingEvent.upgrade, this.onBuildingUpgrade, this);
    sGGame.on(sLocalBuildingEvent.unlock, this.onBuildingUpgrade, this);
    sGGame.on(sLocalBuildingEvent.collected, this.onCollected, this);
    this.refresh(false);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  refresh(animated: boolean): void {
    const { building, root } = this;
    if (!root) return;
    // Without a building the slot's content stays hidden.
    root.active = !!building;
    if (!building) return;
    const step = building.getLevelStep(building.getLevel());
    // Levels can share a look. If levels 4 and 5 both give step 2, the upgrade to 5 ends here and
    // the picture stays.
    if (step === this.step) return;
    this.step = step;
    // Has to come before `createNode`, which registers its callback with the same target.
    sGNode.targetOff(this);
    sGNode.createNode(
      avatarLayout(building),
      (avatar) => {
        if (avatar) this.show(avatar, animated);
      },
      this,
    );
    // Loads the next picture early, so that the building stays visible when its look changes.
    const next = building.getNextLookLevel();
    if (building.getLevelStep(next) !== step) {
      sGRes.preloadRes(`images/${lookOf(building, next)}`, SpriteFrame, false);
    }
  }

  onBuildingUpgrade(building: LocalBuilding): void {
    // The event comes for every building, and each avatar reacts only to its own.
    if (building !== this.building) return;
    this.hop();
    this.refresh(true);
  }

  onClickInfoButton(): void {
    const { building } = this;
    if (!building) return;
    this.hop();
    // The order of the cases matters: a locked building only offers its unlock dialog, and waiting
    // points go before the upgrade. With 5 points waiting, a tap collects them, and a later tap
    // with none left opens the upgrade dialog.
    if (!building.isUnlock()) {
      sGViewModel.getModule(VMBuilding).openUnlockUI(building);
    } else if (building.getProduceCache() > 0) {
      sGAudio.playEffect(sAudioConfig.config.reward);
      sGGame.localModel.getModule(LocalBuildingPackage).collect(building);
    } else {
      sGViewModel.getModule(VMBuilding).openUpgradeUI(building);
    }
  }

  private onCollected(building: LocalBuilding): void {
    if (building !== this.building) return;
    // Called before the wave starts, while `flyCoins` runs only in the callback of
    // `showCollection`.
    awaitCoins();
    showCollection(this, building, () => {
      this.hop();
      flyCoins(this.node);
    });
  }

  /** Squeezes and stretches the building for a moment. */
  private hop(): void {
    const { root } = this;
    if (!root) return;
    stopTweensOf(root);
    // A hop can be cut off halfway by the next one. The reset makes each start from the normal
    // size, and the last step returns to it after 0.52 seconds in total.
    root.scaleX = root.scaleY = 1;
    tween(root)
      .scaleTo(0.07, 1.08, 0.9, 'quadOut')
      .scaleTo(0.1, 0.95, 1.09, 'quadOut')
      .scaleTo(0.35, 1, 1, 'elasticOut')
      .start();
  }

  private show(avatar: Node, animated: boolean): void {
    // Null for the first look, so there may be nothing to remove below.
    const before = this.avatarNode;
    this.avatarNode = avatar;
    this.root!.addChild(avatar);
    if (!animated) {
      before?.destroy();
      return;
    }
    sGEffect.addEffect(upgradeEffect, this.node, true);
    // The old look stays until the new one has faded in.
    avatar.opacity = 0;
    tween(avatar).fadeTo(changeTime, 255).start();
    if (before)
      tween(before)
        .delay(changeTime)
        .call(() => before.destroy())
        .start();
    shine(this.root!);
  }
}

/** Covers a building with a flash while its look changes. */
function shine(root: Node): void {
  // Grows from 150 to 330 units in 0.12 seconds, then to 375 while fading for 0.5, so it outlasts
  // the fade-in of the new look slightly. It destroys itself at the end, as no field keeps it.
  const light = sprite('light', 'kit/halo', { y: 76, w: 300, h: 300, scale: 0.5, z: 1 }).node;
  root.addChild(light);
  tween(light)
    .to(0.12, { scale: 1.1 }, 'quadOut')
    .to(changeTime, { scale: 1.25, opacity: 0 }, 'quadIn')
    .call(() => light.destroy())
    .start();
}
