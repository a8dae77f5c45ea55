/*
 * Fills three rows with the bonuses that `LocalBattle` has drawn, and passes the player's choice
 * on to `VMBattle`. A row's position is the only link between the two: the same index selects the
 * bonus, its quality and the choice. A single choice closes the dialog at once, while the video
 * for all three goes through the offer and closes it by a callback.
 */
import { sBattleStartBuffConfig } from '../data/battle_start_buff_config';
import { showCardQuality } from '../economy/card_look';
import { setPicture } from '../economy/reward_faces';
import { getQualityColor } from '../economy/reward_look';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { LocalBattle } from './local_battle';
import { VMBattle } from './vm_battle';

/** The dialog before the last waves. The player chooses one of three bonuses, or gets all three for a video. */
export class BattleStartBuffUI extends Component {
  buffRootArray!: Node[];
  collectAllBuffButton!: Button;
  encourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer('collectAllBattleBuff');

  override onLoad(): void {
    const battles = sGViewModel.getModule(VMBattle);
    const close = () => sGNode.destoryNode(this.node);
    for (const [index, row] of this.buffRootArray.entries()) {
      const choose = () => {
        battles.selectBattleStartBuff(index);
        close();
      };
      row.find('button_use')?.on('click', choose, this);
    }
    const chooseAll = () => {
      // The video may end after the player has chosen and started another battle.
      if (this.node.isValid) battles.selectAllBattleStartBuff(close);
    };
    this.collectAllBuffButton.node.on('click', () => this.offer.run(chooseAll), this);
  }

  /**
   * The rows and the icon of the offer are filled here and not in `onLoad`, so they are read again
   * whenever the dialog is enabled.
   */
  override onEnable(): void {
    this.offer.refresh(this.encourageIconUI);
    for (const [index, row] of this.buffRootArray.entries()) this.showBuff(row, index);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  private showBuff(row: Node, index: number): void {
    const { battleStartBuff, battleStartBuffQuality } = sGGame.localModel.getModule(LocalBattle);
    const quality = battleStartBuffQuality[index];
    // The bonus and its quality come from parallel arrays, so both must be read with the same
    // index.
    const { name, desc, icon, attributeValues } = sBattleStartBuffConfig.getEntry(battleStartBuff[index])!;
    const texts = {
      'info/Label_name': i18n.t(name),
      'info/Label_attribute': i18n.t(desc, { value: attributeValues[quality - 3] }),
    };
    for (const [path, text] of Object.entries(texts)) {
      sGNode.setLabel(row, text, path);
      row.find(path)!.color = getQualityColor(quality);
    }
    setPicture(row, 'icon_bottom/icon', icon, this);
    showCardQuality(row.find('icon_bottom/quality_root'), quality);
  }
}
