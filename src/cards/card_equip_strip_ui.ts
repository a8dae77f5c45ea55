/*
 * Keeps a row of card slots and a score label in step with the player's local data. A subclass
 * supplies the cards through `getEquipped` and the dialog's name through `picker`. Taps on the
 * button or a slot end in `openPicker`, while game events end in `refresh`, which rereads all
 * values instead of using the event's card.
 */
import { LocalBattleStage } from '../campaign/local_battle_stage';
import { Component } from '../engine/component';
import { Button, type Label } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sClientConfig } from '../platform/client_config';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { ScrollNumber } from '../ui/widgets/scroll_number';
import type { CardTabPcakageEquipIconUI } from './card_tab_package_equip_icon_ui';
import type { LocalCard } from './local_card';
import { LocalCardPackage, sLocalCardEvent } from './local_card_package';

/** Shows the equipped cards and the battle score. A tap opens the dialog in which the player chooses the cards. */
export abstract class CardEquipStripUI extends Component {
  cardIconUIArray: CardTabPcakageEquipIconUI[] = [];
  equipButton!: Button;
  battleScoreLabel!: Label;
  /** In `devMode`, a tap on it gives all cards. */
  testNode?: Node;

  /**
   * The result is matched to `cardIconUIArray` by index, so its order decides which slot shows
   * which card. An undefined entry empties its slot.
   */
  protected abstract getEquipped(cards: LocalCardPackage): (LocalCard | undefined)[];
  protected abstract readonly picker: string;

  override onLoad(): void {
    this.equipButton.node.on('click', this.openPicker, this);
    for (const slot of this.cardIconUIArray) slot.selectButton?.node.on('click', this.openPicker, this);
    // `devMode` is read once here, so switching it on later doesn't make a loaded `testNode` react
    // to taps.
    if (!this.testNode || !sClientConfig.config.devMode) return;
    sGNode.addUniqueComponent(this.testNode, Button);
    this.testNode.on(
      'click',
      () => {
        this.cards.addAllCard();
        this.refresh(true);
      },
      this,
    );
  }

  override onEnable(): void {
    for (const event of [sLocalCardEvent.changeEquip, sLocalCardEvent.upgrade]) {
      // Upgrades count too, because the score is computed again in `refresh` even when the slots
      // keep their cards.
      sGGame.on(event, () => this.refresh(true), this);
    }
    this.refresh(false);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  /**
   * A subclass can override this to block the dialog. It is asked at each tap, so the answer may
   * change while the strip is shown.
   */
  protected canOpenPicker(): boolean {
    return true;
  }

  protected get cards(): LocalCardPackage {
    return sGGame.localModel.getModule(LocalCardPackage);
  }

  private refresh(rolling: boolean): void {
    const equipped = this.getEquipped(this.cards);
    // Slots past the end of `equipped` receive undefined, which replaces the card of an earlier
    // refresh.
    this.cardIconUIArray.forEach((slot, i) => {
      slot.card = equipped[i];
    });
    sGNode
      .addUniqueComponent(this.battleScoreLabel.node, ScrollNumber)
      .setNumber(sGGame.localModel.getModule(LocalBattleStage).getBattleScore(), rolling);
  }

  private openPicker(): void {
    if (this.canOpenPicker()) sGUI.openDialogUI(this.picker);
  }
}
