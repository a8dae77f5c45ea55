import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import { sGGame } from '../framework/g_game';
import { sGAudio } from '../ui/g_audio';
import { FastScrollView } from '../ui/widgets/fast_scroll_view';
import type { CardEquipSoldierTopIconUI } from './card_equip_soldier_top_icon_ui';
import type { LocalCard } from './local_card';
import { LocalCardPackage, sLocalCardEvent } from './local_card_package';

/** The dialog in which the player equips soldiers. It is on the node of the list, which shows all his soldier cards. */
export class CardEquipSoldierUI extends Component {
  cardIconUIArray: CardEquipSoldierTopIconUI[] = [];

  override onEnable(): void {
    sGGame.on(sLocalCardEvent.changeEquip, this.equipChanged, this);
    this.showEquipped();
    this.fill();
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private showEquipped(): void {
    const equipped = Object.values(this.cards.equipSoldierCardDic);
    this.cardIconUIArray.forEach((slot, i) => {
      slot.card = equipped[i];
    });
  }

  /** Called only when the dialog opens, so that the order doesn't change while the player chooses. */
  private fill(): void {
    const { list } = this;
    const cards = this.cards.getActivedSoldierCardArray().sort(newestFirst);
    list.clear(true);
    for (const card of cards) list.pushCell(card, 0, card.entry.id);
    list.initPosition();
    for (const row of list.cellDataList) if (row.data.isEquiped()) list.select(row);
  }

  private equipChanged(card: LocalCard): void {
    this.showEquipped();
    const row = this.list.cellDataList.find(({ data }) => data === card);
    if (!row) return;
    if (card.record.equiped) this.list.select(row);
    else this.list.unselect(row);
  }

  private get cards(): LocalCardPackage {
    return sGGame.localModel.getModule(LocalCardPackage);
  }

  private get list(): FastScrollView {
    return this.getComponent(FastScrollView)!;
  }
}

/** Equipped cards come first. */
function newestFirst(a: LocalCard, b: LocalCard): number {
  return Number(b.isEquiped()) - Number(a.isEquiped()) || b.entry.id - a.entry.id;
}
