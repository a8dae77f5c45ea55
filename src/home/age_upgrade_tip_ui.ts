/*
 * Shows the emblem, name, progress and cards of the current age, and hands control back through
 * `callback` when the player confirms. The age isn't passed in but read from the building model,
 * so it must have changed before the dialog opens. Enabling draws the content, and a building
 * upgrade draws it again.
 */
import { sAgeConfig } from '../data/age_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { AgeCards } from './age_cards';
import { showAgeProgress } from './age_progress';
import { sLocalBuildingEvent } from './local_building_event';
import { LocalBuildingPackage } from './local_building_package';

/** Plain dialog that introduces a new age and its cards. Opens if the full-screen introduction is switched off. */
export class AgeUpgradeTipUI extends Component {
  confirmButton!: Button;
  iconSprite!: Sprite;
  nameLabel!: Label;
  cardRoot!: Node;
  cardPrefab!: () => Node;
  progressBar?: ProgressBar;
  progressLabel?: Label;
  callback?: () => void;
  private cards!: AgeCards;

  override onLoad(): void {
    // The class doesn't set `cardPrefab` itself, so it is read at load and not in a field
    // initializer.
    this.cards = new AgeCards(this.cardPrefab);
    this.confirmButton.node.on('click', this.confirm, this);
  }

  override onEnable(): void {
    sGGame.on(sLocalBuildingEvent.upgrade, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
    // Destroys the icons, and the `refresh` in `onEnable` makes new ones if the dialog is enabled
    // again.
    this.cards.clear();
  }

  private refresh(): void {
    const age = sAgeConfig.getEntry(sGGame.localModel.getModule(LocalBuildingPackage).getCurrentAge())!;
    sGNode.setSprite(this.iconSprite, age.icon, this);
    this.nameLabel.text = i18n.t(age.name);
    showAgeProgress(this.progressBar, this.progressLabel);
    this.cards.show(this.cardRoot, age.id);
  }

  private confirm(): void {
    // Runs before the node is destroyed, so the callback still finds the dialog in place. Without
    // a callback the dialog just closes.
    this.callback?.();
    sGNode.destoryNode(this.node);
  }
}
