/*
 * Fills the dialog with the icon and name of an age whenever it is enabled, and removes it when
 * its button is clicked. The age is that of the current battle stage, so that stage must already
 * belong to the new age by then.
 */
import { sAgeConfig } from '../data/age_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { LocalStage } from './local_stage';

/** Dialog that announces a new age on the world map. */
export class NewWorldMapTipUI extends Component {
  iconSprite!: Sprite;
  nameLabel!: Label;
  titleLabel!: Label;
  closeButton!: Button;

  override onLoad(): void {
    this.closeButton.node.on('click', () => sGNode.destoryNode(this.node), this);
  }

  override onEnable(): void {
    const { age } = sGGame.localModel.getModule(LocalStage).currentBattleStageEntry;
    const { icon, name } = sAgeConfig.getEntry(age)!;
    sGNode.setSprite(this.iconSprite, icon, this);
    this.nameLabel.text = i18n.t(name);
    // The name is translated by itself first, because the sentence takes it as a finished word.
    this.titleLabel.text = i18n.t('tips.newWolrdMap', { value: i18n.t(name) });
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}
