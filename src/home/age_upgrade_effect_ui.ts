import { LocalCardPackage } from '../cards/local_card_package';
import { sAgeConfig } from '../data/age_config';
import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Animation } from '../engine/components/animation';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import type { Figure } from '../engine/figure/figure';
import { sGGame } from '../framework/g_game';
import { sGNumber } from '../framework/g_number';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { ageLight } from './age_light';
import { sLocalBuildingEvent } from './local_building_event';
import { LocalBuildingPackage } from './local_building_package';

const busyKey = 'updateEffect';

/** Introduces a new age on the full screen. Counts as loading until it closes, so that no other dialog pops up. */
export class AgeUpgradeEffectUI extends Component {
  anim!: Animation;
  confirmButton!: Button;
  iconSprite!: Sprite;
  nameLabel!: Label;
  descLabel!: Label;
  /** Production with all buildings at their maximum level, because a new age starts with less than the old one had. */
  promiseLabel!: Label;
  /** Behind the emblem. */
  light!: Figure;
  /** Soldiers of the new age. */
  people: Sprite[] = [];
  callback?: () => void;

  override onLoad(): void {
    this.confirmButton.node.on('click', this.leave, this);
  }

  override onEnable(): void {
    sGUI.addCustomLoadingRef(busyKey);
    sGGame.on(sLocalBuildingEvent.upgrade, this.refresh, this);
    sGNode.setSpine(this.light, ageLight, 'animation', this);
    sGAudio.playEffect(sAudioConfig.config.victory);
    // A delay isn't visible, because the screen is still white.
    this.scheduleSoon(this.refresh);
  }

  override onDisable(): void {
    sGUI.subCustomLoadingRef(busyKey);
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  onAnimationFinish(): void {
    const { callback } = this;
    this.callback = undefined;
    callback?.();
  }

  private refresh(): void {
    const home = sGGame.localModel.getModule(LocalBuildingPackage);
    const age = sAgeConfig.getEntry(home.getCurrentAge())!;
    sGNode.setSprite(this.iconSprite, age.icon, this);
    this.nameLabel.text = i18n.t(age.name);
    this.descLabel.text = i18n.t(age.desc);
    const maxProduction = home
      .getAgeBuildings(age.id)
      .reduce((sum, building) => sum + building.getProduce(building.getMaxLevel()), 0);
    this.promiseLabel.text = i18n.t('home.agePromise', { value: sGNumber.toHuman(maxProduction) });
    const soldiers = sGGame.localModel
      .getModule(LocalCardPackage)
      .getCardArrayByAge(age.id)
      .filter((card) => card.isSoldierCard);
    this.people.forEach((man, i) => {
      if (soldiers[i]) sGNode.setSprite(man, soldiers[i].bigIcon, this);
    });
  }

  private leave(): void {
    this.onAnimationFinish();
    this.confirmButton.node.active = false;
    this.anim.node.once('finished', () => sGNode.destoryNode(this.node), this);
    this.anim.play('age_upgrade_effect_leave_anim');
  }
}
