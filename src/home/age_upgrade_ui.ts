/*
 * Shows how far the current age is and leads the player into the next one. `refresh` draws the
 * state and starts loading the next age's pictures once that age can start. A click runs
 * `advance`, which changes the age in the building model, either directly or through an opening
 * animation. The model then emits `upgradeAge`, and `enterNewAge` reopens the home page and
 * introduces the age.
 */
import { LocalCardPackage } from '../cards/local_card_package';
import { sAgeConfig } from '../data/age_config';
import { sAudioConfig } from '../data/audio_config';
import { GameDefine } from '../data/game_define';
import { Prefab } from '../engine/assets';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { ProgressBar } from '../engine/components/progress_bar';
import { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sClientConfig } from '../platform/client_config';
import { fetchPictures, prepareLayouts } from '../ui/fetch_pictures';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGRes } from '../ui/g_res';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { interfacePictures } from '../ui/kit';
import { MainScreen } from '../ui/main_screen';
import { AnimPlayer } from '../ui/widgets/anim_player';
import { fillAgeBuildingGrid } from './age_building_grid';
import { AgeCards } from './age_cards';
import { showAgeProgress } from './age_progress';
import { buildingPicture } from './building_picture';
import { buildingTypes } from './building_type';
import { nameWithLevel } from './home_texts';
import { sLocalBuildingEvent } from './local_building_event';
import { LocalBuildingPackage } from './local_building_package';

/** Dialog with the buildings of the current age and the cards of the next one. Its button starts the next age. */
export class AgeUpgradeUI extends Component {
  nameLabel!: Label;
  iconSprite!: Sprite;
  /** Shown only in the last age. */
  fullLevelNodes: Node[] = [];
  /** Shown in all other ages. */
  notFullLevelNodes: Node[] = [];
  buildingRoot!: Node;
  upgradeAgeButton!: Button;
  cardRoot!: Node;
  cardPrefab!: () => Node;
  progressBar!: ProgressBar;
  progressLabel!: Label;
  private cards!: AgeCards;

  override onLoad(): void {
    this.cards = new AgeCards(this.cardPrefab);
    this.upgradeAgeButton.node.on('click', this.advance, this);
  }

  override onEnable(): void {
    // This subscription lasts only while the dialog is enabled. If it were disabled before
    // `upgradeAge` emits its event, the age would change without the home page being opened again.
    sGGame.on(sLocalBuildingEvent.upgradeAge, enterNewAge, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
    this.cards.clear();
  }

  refresh(): void {
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
    const age = sAgeConfig.getEntry(buildings.getCurrentAge())!;
    // In the last age `next` is undefined, which switches the two groups of nodes below. In any
    // other age it is the following row, such as 4 in age 3.
    const next = buildings.isAgeFull() ? undefined : sAgeConfig.getEntry(age.id + 1);
    this.nameLabel.text = i18n.t(age.name);
    sGNode.setSprite(this.iconSprite, age.icon, this);
    for (const node of this.fullLevelNodes) node.active = !next;
    for (const node of this.notFullLevelNodes) node.active = !!next;
    const canAdvance = buildings.checkUpgradeAge() === 0;
    this.upgradeAgeButton.interactable = canAdvance;
    // Starts as soon as the button can be pressed, so that the loading gets a head start on the
    // click.
    if (canAdvance) fetchLand(age.id + 1);
    showAgeProgress(this.progressBar, this.progressLabel);
    this.refreshBuildings(buildings);
    // The cards of the next age come slightly later than the rest of the dialog, which doesn't
    // have to wait for their icons.
    this.scheduleSoon(this.showNewCards);
  }

  private showNewCards(): void {
    // Reads the model again instead of taking the age from `refresh`, because this runs later. The
    // last age has no next cards, so nothing is shown then.
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
    if (!buildings.isAgeFull()) this.cards.show(this.cardRoot, buildings.getCurrentAge() + 1);
  }

  private refreshBuildings(buildings: LocalBuildingPackage): void {
    for (const type of buildingTypes) {
      const row = this.buildingRoot.getChildByName(`building${type}`);
      const building = buildings.getBuildingByType(type);
      // The layout may have no row for a type, which is skipped. A row whose type has no building
      // in this age is hidden instead, and shown again once there is one.
      if (!row) continue;
      row.active = !!building;
      if (!building) continue;
      // The table has the same icon for all buildings, so this shows the building's own picture.
      sGNode.setSprite(row.getChildByName('icon')?.getComponent(Sprite), buildingPicture(building), this);
      sGNode.setLabel(row, nameWithLevel(building), 'layout/Label_attribute1');
      const bar = row.getChildByName('progressBar')?.getComponent(ProgressBar);
      // Level 3 of 5 fills the bar to 0.6.
      if (bar) bar.progress = building.getLevel() / building.getMaxLevel();
    }
    fillAgeBuildingGrid(this.buildingRoot);
  }

  private advance(): void {
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
    // Any code but 0 means that the next age can't start. It is checked again because the button
    // keeps the state of the last `refresh`. The check also ensures that the next age has a row,
    // which `fetchLand` relies on.
    if (buildings.checkUpgradeAge()) return;
    // Again, because pictures that aren't shown are unloaded after some seconds.
    fetchLand(buildings.getCurrentAge() + 1);
    sGAudio.playEffect(sAudioConfig.config.reward);
    if (!sClientConfig.config.testAgeUpgradeEffect) {
      buildings.upgradeAge();
      return;
    }
    sGUI.openDialogUI(GameDefine.prefabAgeUpgradePreEffect, (node) => {
      const player = node?.getComponent(AnimPlayer);
      // The age changes when the player calls back. `upgradeAge` makes its own check, so a
      // repeated call does nothing while a building of the new age is below its maximum level.
      if (player) player.init(() => buildings.upgradeAge(), [0]);
      else buildings.upgradeAge();
    });
  }
}

/** Loads the layouts and pictures of an age before its introduction shows them. */
function fetchLand(age: number): void {
  const { icon, homePrefab } = sAgeConfig.getEntry(age)!;
  const { prefabMain, prefabAgeUpgradeEffect } = GameDefine;
  prepareLayouts(prefabMain, 'prefabs/ui/map_home_bottom', homePrefab, prefabAgeUpgradeEffect);
  // The same selection as in the introduction, which shows the big icons of the age's soldiers.
  const people = sGGame.localModel
    .getModule(LocalCardPackage)
    .getCardArrayByAge(age)
    .filter((card) => card.isSoldierCard)
    .map((card) => card.bigIcon);
  // Age 4 gives `images/age/age4/back` and `images/age/age4/front`.
  const land = ['back', 'front'].map((file) => `images/age/age${age}/${file}`);
  fetchPictures([
    ...land,
    ...people,
    ...interfacePictures(age),
    `images/building/building1/age${age}/building0`,
    icon,
  ]);
}

/** Opens the home page again for the new age, and then the introduction of the age. */
function enterNewAge(): void {
  sGAudio.playEffect(sAudioConfig.config.build);
  const hasEffect = sClientConfig.config.testAgeUpgradeEffect;
  const introduce = (): void => {
    // `effect` is falsy if the effect is switched off or its layout isn't available, and the plain
    // dialog opens instead. The lookup happens inside `introduce`, so a layout that arrives before
    // that call still counts.
    const effect = hasEffect && sGRes.getRes(GameDefine.prefabAgeUpgradeEffect, Prefab);
    if (effect) sGUI.openSystemUI(effect);
    else sGUI.openDialogUI(GameDefine.prefabAgeUpgradeTip);
  };
  sGViewModel.getModule(MainScreen).enterMain(undefined, introduce, undefined, hasEffect);
}
