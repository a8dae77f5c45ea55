/*
 * Keeps a button in step with the current age, its building levels and the battle score. Enabling
 * it subscribes to building and card events and draws the values once. Each of these events draws
 * them again through `refresh`, this time with jumping labels, and building events also flash the
 * light. Disabling ends the subscriptions, so the values can be out of date until the next
 * enabling draws them again.
 */
import { LocalBattleStage } from '../campaign/local_battle_stage';
import { sLocalCardEvent } from '../cards/local_card_event';
import { sAgeConfig } from '../data/age_config';
import { GameDefine } from '../data/game_define';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Sprite } from '../engine/components/sprite';
import type { Figure } from '../engine/figure/figure';
import { stopTweensOf, tween } from '../engine/tween';
import { sGGame } from '../framework/g_game';
import { sGNumber } from '../framework/g_number';
import { sGViewModel } from '../framework/g_view_model';
import { prepareLayouts } from '../ui/fetch_pictures';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { RedDot } from '../ui/widgets/reddot';
import { ScrollNumber } from '../ui/widgets/scroll_number';
import { ageLight } from './age_light';
import { showAgeProgress } from './age_progress';
import { sLocalBuildingEvent } from './local_building_event';
import { LocalBuildingPackage } from './local_building_package';
import { LocalHomeManPackage } from './local_home_man_package';
import { VMBuilding } from './vm_building';

/** Button on the home page with the age, its progress and the battle score. Opens the dialog about the age. */
export class AgeInfoButtonRoot extends Component {
  button!: Button;
  progressBar!: ProgressBar;
  iconSprite!: Sprite;
  nameLabel!: Label;
  totalCollectPerSecondLabel!: Label;
  battleScoreLabel!: Label;
  /** Light behind the emblem. Flashes when a building is unlocked or upgraded. */
  animSpine!: Figure;
  progressLabel!: Label;

  override onLoad(): void {
    this.button.node.on('click', this.open, this);
    const { localModel } = sGGame;
    // The condition is a function, so it reads the models when it is called and not at load. A 0
    // from `checkUpgradeAge` means that the next age can start.
    sGNode
      .addUniqueComponent(this.button.node, RedDot)
      .init(
        () =>
          localModel.getModule(LocalBuildingPackage).checkUpgradeAge() === 0 ||
          localModel.getModule(LocalHomeManPackage).hasReddot(),
        'reddot',
      );
  }

  override onEnable(): void {
    // Unlocking a building sets level 1, which changes the progress and the production.
    sGGame.on(sLocalBuildingEvent.unlock, this.onUpgrade, this);
    sGGame.on(sLocalBuildingEvent.upgrade, this.onUpgrade, this);
    for (const event of [sLocalCardEvent.changeEquip, sLocalCardEvent.unlockCard, sLocalCardEvent.upgrade]) {
      // The arrow function drops the event's own arguments, which would otherwise arrive as
      // `hasChanged`. Passing `this` as the target lets `onDisable` remove these listeners too.
      sGGame.on(event, () => this.refresh(true), this);
    }
    this.refresh(false);
    this.scheduleOnce(prepareDialog, 1);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private refresh(hasChanged: boolean): void {
    const { localModel } = sGGame;
    const buildings = localModel.getModule(LocalBuildingPackage);
    const age = sAgeConfig.getEntry(buildings.getCurrentAge())!;
    showAgeProgress(this.progressBar, this.progressLabel);
    sGNode.setSprite(this.iconSprite, age.icon, this);
    this.nameLabel.text = i18n.t(age.name);
    this.totalCollectPerSecondLabel.text = sGNumber.toHuman(buildings.getTotalCollectPerSecond());
    sGNode
      .addUniqueComponent(this.battleScoreLabel.node, ScrollNumber)
      .setNumber(localModel.getModule(LocalBattleStage).getBattleScore(), hasChanged);
    if (hasChanged) {
      // The delays differ by 0.1 seconds, so the score jumps just after the progress.
      jump(this.progressLabel, 0.1);
      jump(this.battleScoreLabel, 0.2);
    }
    sGNode.setSpine(this.animSpine, ageLight, 'animation', this);
  }

  private onUpgrade(): void {
    // Must come first, because `refresh` sets the light to its looping clip, which would compete
    // with the flash started below.
    this.refresh(true);
    // Plays the flash once, and the next line queues the loop on the same track, so the light
    // returns to its glow.
    this.animSpine.setAnimation(0, 'open', false);
    this.animSpine.addAnimation(0, 'animation', true);
  }

  private open(): void {
    sGViewModel.getModule(VMBuilding).openUpgradeAgeUI();
  }
}

const prepareDialog = (): void => prepareLayouts(GameDefine.prefabUpgradeAge);

function jump({ node }: Label, delay: number): void {
  // Two events in quick succession would otherwise run two tweens on one node. The reset to 1 is
  // needed because a stopped tween can leave the label enlarged, and it would keep that size
  // during the new delay.
  stopTweensOf(node);
  node.scale = 1;
  tween(node)
    .delay(delay)
    .call(() => {
      node.scale = 3;
    })
    .to(0.5, { scale: 1 }, 'backOut')
    .start();
}
